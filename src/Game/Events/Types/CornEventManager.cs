/*
 * Turns merges beside a corn into points for that corn, and the grains it throws into an event
 * total that pays a reward for each 300. InitEventManager comes first, since the other calls rely
 * on its event name and Settings. OnEnterLevel then rebuilds cornList, UpdateStateInLevel drives
 * the corns, and OnCreateItemAround feeds them. Grains are first recorded as owed; CountGrains
 * moves them into the total, from which CheckCoreReward works out what to give. The totals live in
 * EventRecorder, the corn objects only in cornList.
 */
namespace Zuvivi.Events;

/// <summary>The corn event: merges near a corn make it grow and throw grains, and the grains bring rewards.</summary>
public sealed class CornEventManager : EventManagerBase<CornEventManager>
{
    private const int PointsPerReward = 300;
    /// <summary>
    /// Ten rewards' worth of points. It only makes the widget show the end; CheckCoreReward doesn't
    /// stop here.
    /// </summary>
    private const int FinishedAt = 3000;
    private const float CatchmentReach = 2.5f;
    private const float PopupSeconds = 1.5f;

    private bool isShowTapCorn;

    /// <summary>The corns of the current level, in the order in which they were found.</summary>
    public List<Corn> cornList { get; } = [];

    public CornSettings Settings { get; private set; } = new("");

    public override bool IsEvent(string eventName) =>
        !string.IsNullOrEmpty(eventName) && KXEventManager.GetEventType(eventName) == KXEventType.corn;

    public override void InitEventManager(string eventName)
    {
        this.eventName = eventName;
        Settings = new CornSettings(eventName);
        // The total is read for the name passed in, not for the field. At 650 points the widget
        // shows 50 / 300.
        EventPointSystem.Instance.Set(
            static total => total >= FinishedAt,
            () => EventRecorder.GetTotalCornPoint(eventName),
            static total => total % PointsPerReward,
            static _ => PointsPerReward
        );
    }

    public override void RefreshUI()
    {
        // Comes before the check because it also hides the mini widget outside corn levels.
        SetMiniProgressUI();
        if (!IsInEvent())
            return;
        EventTypeUtil.RefreshPointWidget(eventName);
        // Picks up corns that have appeared since the last scan; those already listed are skipped.
        FindCornsInLevel();
        CheckCoreReward();
    }

    public void UpdateStateInLevel()
    {
        if (!IsRunning())
            return;
        EventPointSystem.Instance.UpdateState();
        // Runs backwards because DestroyCorn removes the entry: going forwards, removing index 1
        // would move index 2 into its place and skip it.
        for (int i = cornList.Count - 1; i >= 0; i--)
        {
            if (cornList[i].cornObj.Exists())
                cornList[i].Update();
            else
                DestroyCorn(cornList[i]);
        }
    }

    public void OnEnterLevel()
    {
        cornList.Clear();
        FindCornsInLevel();
        // FindAll returns a separate list, so DestroyCorn can shrink cornList during the loop.
        foreach (var corn in cornList.FindAll(static corn => corn.IsAtTopLevel))
            DestroyCorn(corn);
        // Grains still owed are counted before the reward check, so they can complete a reward:
        // 290 points and 15 owed make 305.
        CountOwedGrains();
        CheckCoreReward();
        isShowTapCorn = false;
    }

    public void OnExitLevel()
    {
        cornList.Clear();
        // Without an event name there is no record to settle. Rewards reached here wait for the
        // next CheckCoreReward.
        if (IsRunning())
            CountOwedGrains();
    }

    public void OnSaveLevel()
    {
        foreach (var corn in cornList)
            corn.StorePoint();
    }

    public void ResetEventRecord(string eventName)
    {
        if (!IsEvent(eventName))
            return;
        // The records must be cleared together: with a reward level of 2 left over, a new run
        // would get nothing before 900 points.
        EventRecorder.SetTotalCornPoint(eventName, 0);
        EventRecorder.ClearSingleCornPoint(eventName);
        EventRecorder.SetCornRewardAcquireMaxLevel(eventName, 0);
        EventRecorder.SetCornGarinNumToCreate(eventName, 0);
    }

    public void FindCornsInLevel()
    {
        foreach (var cell in Board.Instance?.LivingCells ?? [])
        {
            // Dying and fogged items are left out, and a later scan can add a corn once its fog is
            // gone. The last test keeps one entry per corn, however often it is met.
            if (
                cell.m_occupant.OrNone() is { IsDying: false, InFog: false, m_metaCell.Alive: true } item
                && Settings.IsCorn(item.GetTemplateName)
                && !HasContainCorn(item)
            )
                cornList.Add(new Corn(item, SavedPointOf(item), 0));
        }
    }

    public bool HasContainCorn(DrawnObject cornObj) => cornList.Exists(corn => corn.cornObj == cornObj);

    public void DestroyCorn(Corn corn)
    {
        // Only a listed corn is destroyed, so a second call for the same one does nothing.
        if (cornList.Remove(corn))
            corn.Destroy();
    }

    /// <summary>A merge has made an item: the first corn near it gets a point.</summary>
    public void OnCreateItemAround(DrawnObject item)
    {
        if (item.m_metaCell?.Anchor is not { } made)
            return;
        // The range is centred half a cell past the anchor: for an anchor at 10 it covers columns
        // 8 to 13, and rows likewise. Where two ranges overlap, the corn found earlier takes the
        // point.
        cornList
            .Find(corn =>
                corn.cornObj.OrNone()?.m_metaCell?.Anchor is { } anchor
                && Math.Abs(made.m_xIndex - (anchor.m_xIndex + 0.5f)) <= CatchmentReach
                && Math.Abs(made.m_yIndex - (anchor.m_yIndex + 0.5f)) <= CatchmentReach
            )
            ?.AddOnePoint();
    }

    public void OnUnlockFog(FogGroupID fogGroupID, Vector3 fogPos)
    {
        if (
            IsInEvent()
            && EventTypeUtil
                .Setting<Dictionary<string, string>>(eventName, "onUnlockFog")
                .TryGetValue(fogGroupID.ToString(), out string? tip)
        )
            TomeTip.ShowDialog(tip);
    }

    public void CheckCoreReward()
    {
        int given = EventRecorder.GetCornRewardAcquireMaxLevel(eventName);
        int reached = EventRecorder.GetTotalCornPoint(eventName) / PointsPerReward;
        // With 950 points and 1 reward given, reached is 3 and the entries at index 1 and 2 are
        // taken. If they hold no items, the method returns before recording the level, so a later
        // call looks again.
        if (
            reached <= given
            || EventTypeUtil
                .Setting<List<string>>(eventName, "cornReward")
                .Take(given..reached)
                .SelectMany(EventTypeUtil.SplitItems)
                .ToList()
                is not { Count: > 0 } gifts
        )
            return;
        using var save = QVSaveLoad.Together();
        EventRecorder.SetCornRewardAcquireMaxLevel(eventName, reached);
        QVAnalyticsHelper.TrackKXEvent("GetCornReward", eventName);
        GameRewardHelper.DropHere(gifts, GameRewardHelper.Tip_Common);
    }

    public SceneObject? OnTapCorn(DrawnObject cornObj) =>
        EventTypeUtil.ShowPopup(
            cornObj,
            LocalizedText.Get(KXEventManager.GetMainSetting_String(eventName, "cornLanguageName")),
            EventTypeUtil.Setting<List<string>>(eventName, "cornRandomTips")
        );

    /// <summary>Shows a brief speech bubble over the corn, unless one is showing already.</summary>
    public void ShowTapCorn(DrawnObject cornObj)
    {
        if (isShowTapCorn)
            return;
        // Set even if no bubble could be made, so the next attempt also waits for the delay.
        isShowTapCorn = true;
        var popup = OnTapCorn(cornObj);
        DelayInvoke.DelayDo(
            () =>
            {
                isShowTapCorn = false;
                popup.OrNone()?.Destroy();
            },
            PopupSeconds
        );
    }

    /// <summary>Grains are owed from the moment they are due until they reach the widget.</summary>
    internal void AddOwedGrains(int count) =>
        EventRecorder.SetCornGarinNumToCreate(eventName, EventRecorder.GetCornGarinNumToCreate(eventName) + count);

    /// <summary>
    /// Moves grains from owed to total: counting 5 with 290 points and 15 owed leaves 295 and 10.
    /// It grants no reward itself.
    /// </summary>
    internal void CountGrains(int count)
    {
        EventRecorder.SetTotalCornPoint(eventName, EventRecorder.GetTotalCornPoint(eventName) + count);
        AddOwedGrains(-count);
    }

    // An item gets its guid in its first frame, so the save made at a growth has no entry for the new corn.
    private int SavedPointOf(DrawnObject item) =>
        Math.Max(EventRecorder.GetSingleCornPoint(eventName, item.GUID_String), Settings.LeastPointOf(item.GetTemplateName));

    private void CountOwedGrains() => CountGrains(EventRecorder.GetCornGarinNumToCreate(eventName));
}
