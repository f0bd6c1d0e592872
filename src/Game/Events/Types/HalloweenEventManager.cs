/*
 * Collects points for the witch house and drops a reward from it for each point level reached.
 * AddPoint stores the new total and calls TryShowTomTip, which either pays at once or leaves the
 * payment to the closing of a tip. GetWitchHouseReward does the paying, and may be called at any
 * time because each level has its own paid flag in EventRecorder. InitEventManager must have set
 * the event name before points are added, since the records are kept under it.
 */
namespace Zuvivi.Events;

/// <summary>The Halloween event: points go to the witch house, which pays for each level, and hidden grounds rise as the land is healed.</summary>
public sealed partial class HalloweenEventManager : PointEventManager<HalloweenEventManager>
{
    [Names(ContentKind.Term)]
    private const string HouseTitle = "Tut/Header/Tip_Event_PumpkinHouse";
    private const string FirstPointsTip = "Tip_Event_Halloween_Guide_2";
    private const string TipsKey = "halloweenEventTomeTips";
    private const int GroundCount = 5;
    private const float CameraSize = 6;
    private const float CameraSeconds = 2;
    private const float DropSeconds = 1;
    /// <summary>
    /// Slightly longer than DropSeconds, so the particles appear once the orb has landed.
    /// </summary>
    private const float SparkleDelay = 1.1f;

    /// <summary>
    /// The camera target for the house, and the point from which its rewards drop.
    /// </summary>
    private static readonly Vector3 withchHousePos = new(-11.5f, 28.6f, 28.6f);

    protected override int TotalPoint => EventRecorder.GetKXEventWitchHousePoint(eventName);

    public override bool IsEvent(string eventName) =>
        !string.IsNullOrEmpty(eventName) && KXEventManager.GetEventType(eventName) == KXEventType.halloween;

    public override void InitEventManager(string eventName) => TakeEvent(eventName, "halloweenPointLevels", "halloweenPointItems", TipsKey);

    public override void RefreshUI()
    {
        // Called first because it also hides the mini widget outside Halloween levels.
        if (!ShowMiniProgressUI(UI_HalloweenEventMiniProgress.Template))
            return;
        miniProgressUI.OrNone()?.Get<UI_HalloweenEventMiniProgress>()!.Show(eventName);
        KXEventManager.ClaimEventReward(eventName);
        EventTypeUtil.RefreshPointWidget(eventName);
    }

    public void UpdateStateInLevel()
    {
        if (IsRunning())
            EventPointSystem.Instance.UpdateState();
    }

    public void OnEnterLevel()
    {
        // A loading routine cut off by leaving keeps the flag set, and later grounds would wait on
        // it without end.
        isLoadingGroud = false;
        // Owed to a player who left before closing the tip.
        GetWitchHouseReward();
    }

    public void ResetEventRecord(string eventName)
    {
        if (!IsEvent(eventName))
            return;
        EventRecorder.SetKXEventWitchHousePoint(eventName, 0);
        // Two digits are used, so the names run from Hw01 to Hw05.
        for (int ground = 1; ground <= GroundCount; ground++)
            EventRecorder.SetKXEventGroundUnlockState(eventName, FormattableString.Invariant($"Hw{ground:D2}"), false);
        HalloweenPassPackManager.Instance.ResetEventRecord(eventName);
        EventTypeUtil.ForgetTips(eventName, TipsKey);
        for (int level = 1; level <= PointLevelCount; level++)
            EventRecorder.SetWitchHouseRewardState(eventName, level, false);
    }

    public void AddPoint(int addPoint)
    {
        // Read before the write, since an old total of 0 is what marks the first points.
        int old = TotalPoint;
        EventRecorder.SetKXEventWitchHousePoint(eventName, old + addPoint);
        if (old == 0)
        {
            MoveCameraToWitchHouse();
            TomeTip.ShowDialog(FirstPointsTip);
        }
        // Must follow the write: GetWitchHouseReward reads the stored total.
        TryShowTomTip();
    }

    /// <summary>The house's rewards drop when its tip is closed; with tips switched off, at once.</summary>
    public void TryShowTomTip()
    {
        // With no unread tip nothing is paid here; levels still due stay unmarked for the next
        // GetWitchHouseReward.
        if (GetUnreadTip() is not { Length: > 0 } id)
            return;
        if (TomeTip.GetTip(id) is not { IsWanted: true } tip)
        {
            GetWitchHouseReward();
            return;
        }
        MoveCameraToWitchHouse();
        tip.Show();
        TomeTip.finishCallback = GetWitchHouseReward;
    }

    public static void MoveCameraToWitchHouse() => EventTypeUtil.MoveCamera(withchHousePos, CameraSize, CameraSeconds);

    public void GetWitchHouseReward()
    {
        // At point level 3 with only level 1 paid, levels 2 and 3 are due. Levels skipped earlier
        // are caught up too.
        var due = Enumerable
            .Range(1, Ladder.GetPointLevel(TotalPoint))
            .Where(level => !EventRecorder.GetWitchHouseRewardState(eventName, level))
            .ToList();
        if (due.Count == 0)
            return;
        using var save = QVSaveLoad.Together();
        var rewards = EventTypeUtil.Setting<List<string>>(eventName, "halloweenPointLevelReward");
        foreach (int level in due)
        {
            // Marked even if the settings list no reward for the level. Levels count from 1 and
            // the list from 0, hence level - 1 below.
            EventRecorder.SetWitchHouseRewardState(eventName, level, true);
            foreach (string item in EventTypeUtil.SplitItems(rewards.ElementAtOrDefault(level - 1) ?? ""))
                DropFromHouse(item);
        }
    }

    public void OnTapWitchHouse(DrawnObject witchHouse) =>
        EventTypeUtil.ShowPopup(
            witchHouse,
            LocalizedText.Get(HouseTitle),
            EventTypeUtil.Setting<List<string>>(eventName, "halloweenEventWitchHouseTapTips")
        );

    private static void DropFromHouse(string item)
    {
        if (LootOrb.Create(item) is not { } orb)
            return;
        orb.SetRootPosition(withchHousePos);
        // Each axis moves 1.5 to 2 units either way, so an orb doesn't land on the house's own
        // position.
        Tween.MoveTo_Root(orb, "WitchHouseDrop", DropSeconds, withchHousePos.X + Offset(), withchHousePos.Y + Offset());
        DelayInvoke.DelayDo(
            () =>
            {
                // The orb may be gone by the time the delay ends.
                if (orb.Exists())
                    Globals.CreateFromTemplateAt(EventTypeUtil.ArrivalParticles, orb.Position3D);
            },
            SparkleDelay
        );

        static float Offset() => Globals.Random(1.5f, 2f) * EventTypeUtil.RandomSign();
    }
}
