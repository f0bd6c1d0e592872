/*
 * Keeps the game actions loaded from resources and indexes them by name and by description.
 * InitWhenGameActionRefresh must run before lookups find anything; it rebuilds the indexes from
 * the data. Adding and deleting change the data list, both dictionaries and the description list
 * together, so these must stay in step.
 */
namespace Zuvivi.Vosk;

/// <summary>A named sequence of steps.</summary>
public sealed class GameAction(string name = "", string description = "", ActionSequence? action = null)
{
    /// <summary>
    /// Name and description are also the manager's keys. Changing them on a loaded action leaves
    /// the indexes with the old text until the next refresh.
    /// </summary>
    public string m_Name = name;
    public string m_Description = description;
    public ActionSequence m_Action = action ?? new ActionSequence(false);
}

/// <summary>All game actions as data.</summary>
public sealed class GameActions
{
    public const string DataFilePath = "Resources/VOSKData";
    public const string DataFileName = "GameActions.asset";

    public readonly List<GameAction> m_Actions = [];

    public static GameActions? getData() => Resources.Load<GameActions>("GameActions");
}

/// <summary>Finds game actions by name or by description.</summary>
public sealed partial class GameActionManager : SingletonHideInHierarchy<GameActionManager>
{
    private readonly Dictionary<string, GameAction> byName = [];
    private readonly Dictionary<string, GameAction> byDescription = [];
    /// <summary>
    /// The keys of byDescription as a list, in the order they were added.
    /// </summary>
    private readonly List<string> descriptions = [];
    private GameActions? data;

    public static void InitWhenEngineStart() => GetInstance().InitWhenGameActionRefresh();

    public void InitWhenGameActionRefresh()
    {
        data = GameActions.getData();
        byName.Clear();
        byDescription.Clear();
        descriptions.Clear();
        foreach (var action in data?.m_Actions ?? [])
        {
            // The first action with a name keeps it. A later duplicate is logged, but can still be
            // found by its description if that is new, since the two indexes are filled
            // independently.
            if (!byName.TryAdd(action.m_Name, action))
                Session.Log.Warning("GameAction 名称重复:" + action.m_Name);
            if (byDescription.TryAdd(action.m_Description, action))
                descriptions.Add(action.m_Description);
            else
                Session.Log.Warning("GameAction 描述重复:" + action.m_Description);
        }
    }

    public bool IsActionNameNotRegisted(string name) => !byName.ContainsKey(name);

    public GameAction? GetActionByName(string name) => byName.GetValueOrDefault(name);

    public GameAction? GetActionByDescription(string des) => byDescription.GetValueOrDefault(des);

    public List<string> GetAllActionsDescription()
    {
        // Loads again while there is no data or no action in it.
        if (data is not { m_Actions.Count: > 0 })
            InitWhenGameActionRefresh();
        // This is the manager's own list, not a copy: callers must not change it, and a refresh
        // clears and refills it.
        return descriptions;
    }

    /// <summary>Adds an action; null without data, or when its name or description is taken.</summary>
    public GameAction? AddGameAction(string name, string des, ActionSequence? clone = null)
    {
        if (data is null || byName.ContainsKey(name) || byDescription.ContainsKey(des))
            return null;
        // The clone keeps later edits of the passed sequence out of the stored action. Without a
        // sequence the action starts with an empty one.
        var made = new GameAction(name, des, (ActionSequence?)clone?.Clone());
        data.m_Actions.Add(made);
        byName.Add(name, made);
        byDescription.Add(des, made);
        descriptions.Add(des);
        return made;
    }

    /// <summary>Removes an action. The answer is always false.</summary>
    public bool DeleteGameActionByName(string name) => Delete(GetActionByName(name));

    private bool Delete(GameAction? action)
    {
        if (action is not null)
        {
            byName.Remove(action.m_Name);
            byDescription.Remove(action.m_Description);
            data?.m_Actions.Remove(action);
            descriptions.Remove(action.m_Description);
        }
        return false;
    }
}

/// <summary>Makes steps by name.</summary>
public sealed partial class GameProtoTypeActionManager : SingletonHideInHierarchy<GameProtoTypeActionManager>
{
    /// <summary>
    /// Holds functions rather than steps, so that each call can make a fresh step.
    /// </summary>
    private readonly Dictionary<string, Func<ActionBase>> registGameActionCreateDic_ = [];
}
