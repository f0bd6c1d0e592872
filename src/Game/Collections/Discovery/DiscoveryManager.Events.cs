using System.Text;
using System.Text.Json;
using EventStates = System.Collections.Generic.Dictionary<
    Zuvivi.Collections.ChainType,
    System.Collections.Generic.Dictionary<string, Zuvivi.Items.DiscoveryItemStateID>
>;

namespace Zuvivi.Collections;

// Each event has discovery states of its own, for the chains on its map.
public static partial class DiscoveryManager
{
    public static EventStates chainDiscoveryState => My.EventStates;

    /// <summary>The kinds of items on the event level's map.</summary>
    public static List<MatchObjectDefinition> defList => My.OnEventMap;

    public static string currentEventName
    {
        get => My.EventName;
        set => My.EventName = value;
    }

    /// <summary>Takes over the states that an event's record holds. A record without any leaves the present ones.</summary>
    public static void EnterEvent(string eventName, string recordedStates)
    {
        if (ParseStates(eventName, recordedStates) is { } states && states.Values.Any(static ofType => ofType.Count > 0))
        {
            My.EventStates = states;
            SetUndiscoverList();
        }
        currentEventName = eventName;
    }

    /// <summary>Adds the chains on an event level's map; states that exist are kept.</summary>
    public static void LoadEventDiscovery(string levelID)
    {
        if (string.IsNullOrEmpty(levelID))
            return;
        string path = KXEventManager.GetNewMapPath("Levels/" + levelID, levelID);
        if (new LoadedXmlData(path, isEncry: false).Data is not { HasItems: true } xml)
            return;
        var ids = new MapData(xml, name: path)
            .Entities.SelectMany(static line => line)
            .Select(static tile => tile?.TemplateName)
            .Distinct();
        defList.Clear();
        defList.AddRange(ids.Select(MatchObjectDefinition.GetDefinition).OfType<MatchObjectDefinition>());
        foreach (var item in defList.Where(static item => item.HasChain && BookChains.HasEventTab(item)))
        foreach (var member in BookChains.Members(item))
            EventStatesOf(item).TryAdd(member.TemplateName, DiscoveryItemStateID.Undiscovered);
    }

    /// <summary>An event begins anew with nothing discovered.</summary>
    public static void ResetEventDiscovery(string eventName)
    {
        chainDiscoveryState.Clear();
        LoadEventDiscovery(KXEventManager.GetLevelID(eventName));
        EventRecorder.SetEventDiscoveryData(string.IsNullOrEmpty(eventName) ? KXEventManager.GetCurrentEventNameInLevel() : eventName);
    }

    /// <summary>The states as the event's record stores them: {"Elf":{"item id":1}}.</summary>
    public static string GetEventDictionaryData() => JsonSerializer.Serialize(chainDiscoveryState);

    public static void SetDiscoveryState(MatchObjectDefinition definition, DiscoveryItemStateID state)
    {
        if (chainDiscoveryState.TryGetValue(BookChains.SearchChianType(definition), out var states))
            states[definition.TemplateName] = state;
    }

    /// <summary>Lists the items whose coin is still to be paid.</summary>
    public static void SetUndiscoverList()
    {
        foreach (var (id, state) in chainDiscoveryState.Values.SelectMany(static ofType => ofType))
            if (state == DiscoveryItemStateID.JustDiscoveredAndUnlockable && MatchObjectDefinition.TryGetValue(id, out var item))
                Menu_ItemsDiscovered_Event.NewDiscoveryList.TryAdd(item);
    }

    public static void TryItemDiscovered_Event(DrawnObject item)
    {
        if (
            !Game.InAnEventArea
            || Game.CurrentLevel is not { m_state: LevelStateID.Playing }
            || currentEventName.Length == 0
            || item.Definition is not { HasChain: true } definition
            || BookChains.SearchChianType(definition) == ChainType.None
        )
            return;
        var states = EventStatesOf(definition);
        if (
            !states.TryGetValue(definition.TemplateName, out var state)
            || state is not (DiscoveryItemStateID.NONE or DiscoveryItemStateID.Undiscovered)
        )
            return;
        states[definition.TemplateName] = DiscoveryItemStateID.JustDiscoveredAndUnlockable;
        EventRecorder.SetEventDiscoveryData(KXEventManager.GetCurrentEventNameInLevel());
        ShowDiscoveredTip(definition, withSound: true);
        Menu_ItemsDiscovered_Event.AddToNewDiscoveryList(definition);
        QVAnalyticsHelper.DiscoveryEventFindNewItem(currentEventName, definition.TemplateName);
        ShowOnHud(definition);
    }

    /// <summary>The event's states of all items of this item's chain type.</summary>
    internal static Dictionary<string, DiscoveryItemStateID> EventStatesOf(MatchObjectDefinition item)
    {
        var type = BookChains.SearchChianType(item);
        if (!chainDiscoveryState.TryGetValue(type, out var states))
            chainDiscoveryState[type] = states = [];
        return states;
    }

    private static EventStates? ParseStates(string eventName, string text)
    {
        if (string.IsNullOrEmpty(text))
            return null;
        try
        {
            return JsonSerializer.Deserialize<EventStates>(text)?.Where(static ofType => ofType.Value is not null).ToDictionary();
        }
        catch (JsonException e)
        {
            MyDebug.LogErrorSp(e, "The discoveries of an event can't be read: " + eventName);
            UnreadableSaves.Add("eventDiscovery", Encoding.UTF8.GetBytes(text));
            return null;
        }
    }
}
