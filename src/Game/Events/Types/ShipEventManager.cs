namespace Zuvivi.Events;

/// <summary>The ship event: each point level clears a fog area, and the ship sails on to the next.</summary>
public sealed partial class ShipEventManager : PointEventManager<ShipEventManager>
{
    private const string TipsKey = "shipEventTomeTips";
    private const int PointsBeforeArrows = 1000;
    private const int MostArrows = 5;

    protected override int TotalPoint => EventRecorder.GetShipEventPoint(eventName);

    /// <summary>The area that a point level sails to; none once it is cleared, and past the tenth.</summary>
    public static Component_FogArea? GetEventFogAreaByLevel(int level) =>
        Enum.IsDefined((EventCloudDungeonFogGroupID)level)
        && Enum.TryParse(((EventCloudDungeonFogGroupID)level).ToString(), out FogGroupID group)
            ? Board.Instance?.m_fogMap?.FogAreas[group].OrNone()
            : null;

    public static void ShowItemTipsUnderFog()
    {
        foreach (var cell in EventTypeUtil.FlaggedCells("Tip"))
        {
            if (cell.m_occupant.OrNone() is { InFog: true } item)
                ItemTip.CreateItemTip(item);
        }
    }

    public override bool IsEvent(string eventName) =>
        !string.IsNullOrEmpty(eventName) && KXEventManager.GetEventType(eventName) == KXEventType.ship;

    public override void InitEventManager(string eventName)
    {
        if (eventName != this.eventName)
            ReadShipSettings(eventName);
        TakeEvent(eventName, "shipEventPointLevels", "shipEventPointItems", TipsKey);
    }

    public override void RefreshUI()
    {
        if (IsInEvent())
            EventTypeUtil.RefreshPointWidget(eventName);
        SetMiniProgressUI();
    }

    public void UpdateStateInLevel()
    {
        if (!IsRunning())
            return;
        UpdateShipMove();
        EventPointSystem.Instance.UpdateState();
    }

    public void OnEnterLevel()
    {
        CreateShipIfNeed();
        hasMoveToEnd = false;
        for (int area = 0; area < PointLevelCount; area++)
            GetEventFogAreaByLevel(area)?.Object.Get<KeyFogSign>()!.Show(KXEventManager.GetMainSetting_String(eventName, "pointIcon"));
        EventTypeUtil.RefreshPointWidget(eventName);
        int level = Ladder.GetPointLevel(TotalPoint);
        KillEventFogs(level);
        if (level >= PointLevelCount && event_ship.Exists())
        {
            event_ship.DestroyDrawnObject();
            OnExitLevel();
        }
        if (TotalPoint <= PointsBeforeArrows)
            return;
        var items = Board
            .Instance!.LivingCells.Select(static cell => cell.m_occupant.OrNone())
            .OfType<DrawnObject>()
            .Where(item => GetItemPoint(item.GetTemplateName) > 0);
        foreach (var item in items.DistinctBy(static item => item.GetTemplateName).Take(MostArrows).ToList())
            item.ForceAddTapArrow();
    }

    public void OnExitLevel()
    {
        // Without a ship the camera may be following a reward that has just come home.
        if (event_ship.Exists())
            CameraManager.Instance?.ClearFollowTarget();
        (event_ship, voyage) = (null, null);
    }

    public void ResetEventRecord(string eventName)
    {
        if (!IsEvent(eventName))
            return;
        EventRecorder.SetShipEventPoint(eventName, 0);
        EventTypeUtil.ForgetTips(eventName, TipsKey);
    }

    public void AddPoint(int addPoint)
    {
        EventRecorder.SetShipEventPoint(eventName, TotalPoint + addPoint);
        KillEventFogs(Ladder.GetPointLevel(TotalPoint));
        TryShowTomTip();
    }

    public void TryShowTomTip()
    {
        if (GetUnreadTip() is { Length: > 0 } tip)
            TomeTip.ShowDialog(tip);
    }

    /// <summary>Sends the ship to the area of a point level, and clears all areas before it.</summary>
    public void KillEventFogs(int level)
    {
        if (level < PointLevelCount)
        {
            SailTo(GetEventFogAreaByLevel(level));
        }
        else
        {
            SailOff();
            StopPointSpawners();
        }
        for (int passed = 0; passed < level; passed++)
        {
            // An area takes some seconds to clear, and is reported once.
            if (GetEventFogAreaByLevel(passed) is not { isInCompletionPhase: false } area)
                continue;
            area.Unfog();
            QVAnalyticsHelper.TrackKXEvent("ShipEventUnfog", eventName);
        }
    }

    // Once the ship has left, more point items would only take up cells.
    private void StopPointSpawners()
    {
        foreach (var item in DrawnObject.GetAllDrawnObjects())
        {
            if (
                item.m_spawnComponent.OrNone() is { } spawner
                && GetItemPoint(item.Definition?.SpawnDefinition?.SpawnNearby_LootTable?.GetDefaultLootTemplate() ?? "") > 0
            )
                spawner.Enabled = false;
        }
    }
}
