namespace Zuvivi.Events;

// The calls into the types of events and their add-ons.
public static partial class KXEventManager
{
    private static IEventManager[] TypeManagers =>
        [
            HalloweenEventManager.Instance,
            NormalEventManager.Instance,
            ShipEventManager.Instance,
            TwinEventManager.Instance,
            CornEventManager.Instance,
        ];

    public static void InitEventManager(string eventName) =>
        Array.Find(TypeManagers, manager => manager.IsEvent(eventName))?.InitEventManager(eventName);

    /// <summary>The small progress widget of the event that the current level belongs to.</summary>
    public static SceneObject? GetMiniProgressUIInLevel() =>
        Array.Find(TypeManagers, static manager => manager.IsInEvent())?.miniProgressUI.OrNone();

    public static void UpdataStateInLevel()
    {
        if (!Game.InAnEventArea)
            return;
        if (ShipEventManager.Instance.IsInEvent())
            ShipEventManager.Instance.UpdateStateInLevel();
        if (HalloweenEventManager.Instance.IsInEvent())
            HalloweenEventManager.Instance.UpdateStateInLevel();
        if (CornEventManager.Instance.IsInEvent())
            CornEventManager.Instance.UpdateStateInLevel();
    }

    public static void UpdateStateFiveSecond()
    {
        if (CornEventManager.Instance.IsInEvent())
            CornEventManager.Instance.FindCornsInLevel();
    }

    internal static void ResetAddOnsAndTypes(string eventName)
    {
        EventScorePackManager.Instance.ResetEventRecord(eventName);
        EventElfPakcManager.Instance.ResetEventRecord(eventName);
        EventGoldPassManager.Instance.ResetEventRecord(eventName);
        EventCoinManager.Instance.ResetEventRecord(eventName);
        EventAdShopMgr.Instance.ResetEventRecord(eventName);
        DiscoveryManager.ResetEventDiscovery(eventName);
        ShipEventManager.Instance.ResetEventRecord(eventName);
        TwinEventManager.Instance.ResetEventRecord(eventName);
        HalloweenEventManager.Instance.ResetEventRecord(eventName);
        CornEventManager.Instance.ResetEventRecord(eventName);
        EventRankManager.Instance.SetGroupID(eventName, "");
    }

    private static void TellTypesOfLevel()
    {
        if (HalloweenEventManager.Instance.IsInEvent())
            HalloweenEventManager.Instance.OnEnterLevel();
        if (ShipEventManager.Instance.IsInEvent())
            ShipEventManager.Instance.OnEnterLevel();
        else
            ShipEventManager.Instance.OnExitLevel();
        if (TwinEventManager.Instance.IsInEvent())
            TwinEventManager.Instance.OnEnterLevel();
        if (CornEventManager.Instance.IsInEvent())
            CornEventManager.Instance.OnEnterLevel();
        else
            CornEventManager.Instance.OnExitLevel();
    }

    private static void SaveTypes(
        string eventName,
        Level level,
        OrderedDictionary<string, IBinarySerialization> records,
        SaveData_Level record
    )
    {
        if (TwinEventManager.Instance.IsEvent(eventName))
            TwinEventManager.Instance.OnSaveLevel(level, records, record);
        if (CornEventManager.Instance.IsEvent(eventName))
            CornEventManager.Instance.OnSaveLevel();
    }
}
