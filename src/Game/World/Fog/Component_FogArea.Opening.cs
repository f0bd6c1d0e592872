/*
 * Opens a fog area, from the tap that asks for it to the removal of the area itself. Tapped checks
 * the goal and, for premium land, the purchase; then it shows a panel or starts the opening
 * through Unfog, which other code may also call directly. Unfog only sets the state and restarts
 * the timers. From then on OnFrame does the work: it takes away a cloud, queues the cells it
 * covered, loads these one at a time, and goes on to the next cloud once the queue is empty. When
 * no clouds or cells remain, DestroyFogArea cleans up and tells neighbours, tutorial and
 * analytics.
 */
namespace Zuvivi.Worlds;

// The clouds go one after the other, and under each the land comes back cell by cell.
public sealed partial class Component_FogArea
{
    private const float k_fogHealDelay = 0.2f;
    private static readonly Vector3 newLandReach = new(2, 1.5f, 0);

    /// <summary>
    /// Spaces the clouds, while the timer below spaces the cells under them. Both must have run out
    /// before the next cloud goes.
    /// </summary>
    private readonly Timer m_healDelayTimer = new(k_fogHealDelay);
    private readonly Timer cellUnfogTimer = new(k_fogHealDelay);
    /// <summary>
    /// Cells whose cloud object is gone but which the fog map still counts as fogged. They may
    /// include cells of a neighbouring area, if its cloud had to go too.
    /// </summary>
    private readonly Queue<(int X, int Y)> cells_Unfogged = [];
    private bool hasSortFog;

    /// <summary>The area opens: nothing can stop that any more.</summary>
    public bool isInCompletionPhase { get; private set; }

    /// <summary>The first cloud has gone.</summary>
    public bool isInUnFogAction { get; private set; }

    /// <summary>The player taps the sign or the clouds.</summary>
    public void Tapped()
    {
        // An area that is already opening has been paid for.
        if (isInCompletionPhase || m_fogGoal is not { } goal)
            return;
        if (isLeafActivityFog)
        {
            if (goal.isFull)
                Unfog();
            else if (LeafActivityManager.Instance.CheckActivityOpened())
                UIManager.Instance?.OpenUIPanel("UIPanel_MapleLeaf_LandInfo", UILayer.Normal, ShowUIType.AddFirst, true);
            return;
        }
        // Only the first premium type that matches is handled. It opens when the goal is full and
        // the land is bought; if either is missing, the panel shows instead.
        for (int i = 1; i <= PremiumLandManager.Count; i++)
        {
            if (!IsPremium(i))
                continue;
            // Left selected, the sign would take the next click only to be deselected.
            m_drawnObject.OrNone()?.Deselect();
            if (goal.isFull && PremiumLandManager.DidPurchasePremiumLand(i))
                Unfog();
            else
                PremiumLandManager.TryShowPremiumLandFogGoalInfoPanel(i, goal.isFull);
            return;
        }
        if (!goal.isFull)
        {
            InLevel_UIEventHandler.TryShowFogGoalInfoPanel(this);
            return;
        }
        // Other maps use the same fog groups as the camp.
        if (Game.InAHomeArea)
            TeachOnOpening(goal.FogGroup);
        Open();
    }

    /// <summary>It opens, and what lies under it shows at once.</summary>
    public void Open()
    {
        // The next two calls derive their delays from Fog.Count, so they must run while the clouds
        // are still there. With 10 clouds at 0.4 seconds each, the items are unveiled and the next
        // area turns see-through after 4 seconds.
        Unfog();
        SetDrawnObjectUnderFog(m_fogGroup);
        isUnLock = true;
        SetFogAlpha(this, true);
        KillProgressMeter();
    }

    public void Unfog()
    {
        // A second call must do nothing, or the leaf points would be spent twice and the timers
        // restarted.
        if (isInCompletionPhase)
            return;
        if (isLeafActivityFog && m_fogGoal is { } goal)
            Game.CurrentLevel?.UpdateLeafPoints(-goal.TimesToComplete);
        // The steps run in the sign's frame callback, so it must be active.
        m_drawnObject.OrNone()?.Root.SetActive(true);
        // This lets OnFrame begin, and keeps DisableFogAreaVisibility from hiding the sign halfway
        // through.
        isInCompletionPhase = true;
        m_healDelayTimer.Reset();
        cellUnfogTimer.Reset();
        AudioManager.Play(AudioManager.SFX_FogAreaCompleted);
        if (isKeyedFog)
        {
            if (Object.Get<SpriteRenderer>() is { } sign)
                sign.Enabled = false;
            return;
        }
        TextObjectToggler?.SetActive(false);
        TapToUnlockToggler?.SetActive(false);
        InfoIcon?.SetActive(false);
        ExclamationIcon?.SetActive(false);
    }

    /// <summary>The leaf points of the level have changed.</summary>
    public void UpdateLeafFogArea(int totalLeafPoints)
    {
        if (m_fogGoal is not { } goal)
            return;
        // Reaching the goal only unveils what lies below; the clouds stay until Unfog is called.
        goal.UpdateLeafMapFogGoal(totalLeafPoints);
        if (goal.TimesDoneSoFar >= goal.TimesToComplete)
            SetDrawnObjectUnderFog(m_fogGroup);
        if (goal.TimesDoneSoFar > 0 || LeafActivityManager.Instance.CheckActivityOpened())
            EnableFogAreaVisibility();
    }

    protected override void OnFrame()
    {
        if (!isInCompletionPhase || Game.IsSimulationPaused)
            return;
        float seconds = Session.Clock.FrameTime;
        m_healDelayTimer.Update(seconds);
        cellUnfogTimer.Update(seconds);
        // At most one cell loads per interval. The timer restarts here, so even after the last
        // cell the check below holds the next cloud back for another interval. A cloud of 2 by 2
        // cells thus takes about 0.8 seconds.
        if (cellUnfogTimer.Done && cells_Unfogged.Count > 0)
        {
            cellUnfogTimer.Reset();
            LoadCells_Unfog();
        }
        if (m_healDelayTimer.Going || cellUnfogTimer.Going || cells_Unfogged.Count > 0)
            return;
        m_healDelayTimer.Reset();
        UnfogATile();
        // The last cloud leaves its cells in the queue, so the area isn't finished in that same
        // step. Once they have loaded, UnfogATile runs again, finds no cloud, and control gets
        // past this check.
        if (Fog.Count > 0 || cells_Unfogged.Count > 0)
            return;
        // Open has usually passed the see-through state on already. This catches areas opened
        // through Unfog alone; as no clouds are left, the delay is zero.
        if (TransparentGroup == m_fogGroup)
            SetFogAlpha(this, true);
        DestroyFogArea();
    }

    private void LoadCells_Unfog()
    {
        var (x, y) = cells_Unfogged.Dequeue();
        var board = Board.Instance!;
        // Read the group before it is cleared: the event ship check below needs the old value.
        var group = board.m_fogMap!.GetFogGroupId(x, y);
        board.m_fogMap.Set(x, y, FogGroupID.NONE);
        board.LoadCellDuringGameplay_Unfog(x, y, IsNotPremium: true, CloudDungeon.IsEventShipCloudDungeonFogID(group));
    }

    private void UnfogATile()
    {
        // Sorting once is enough, since removals keep the order. Clouds go by column, then by row:
        // (3, 5), (3, 6), (4, 1).
        if (!hasSortFog)
        {
            Fog.Sort(
                static (a, b) =>
                {
                    Vector2 left = Board.MapWorldToGrid(a.Position2D);
                    Vector2 right = Board.MapWorldToGrid(b.Position2D);
                    return MathF.Abs(left.X - right.X) > 0.001f ? left.X.CompareTo(right.X) : left.Y.CompareTo(right.Y);
                }
            );
            hasSortFog = true;
        }
        if (Fog.Count == 0)
            return;
        isInUnFogAction = true;
        var piece = Fog[0];
        // Taken out before the loop below, so that a lookup of this same cell can't find the cloud
        // and destroy it twice.
        Fog.RemoveAt(0);
        var grid = Board.MapWorldToGrid(piece.Position2D);
        int x = (int)grid.X;
        int y = (int)grid.Y;
        // What is larger than a cell appears as a whole, even when part of it lies under the next area.
        foreach (var (besideX, besideY) in Board.Instance!.Fog_PreLoadCellEntity_GetDependentCellCoords(x, y) ?? [])
        {
            if (
                Board.Instance.m_fogMap!.GetFogAreaAt(besideX, besideY) is not { } owner
                || owner.GetFogAtCellLoc(besideX, besideY) is not { } other
            )
                continue;
            // The owner may be this area or a neighbour. Either way the cloud leaves its owner's
            // list, while its cells join the queue of this area.
            owner.Fog.Remove(other);
            UnfogATile_ClearAt(other, besideX, besideY, playSound: false);
        }
        UnfogATile_ClearAt(piece, x, y, playSound: true);
    }

    /// <summary>
    /// Compares only the cell at a cloud's own position. For a cloud of 2 by 2 at (4, 7), asking
    /// for (5, 8) doesn't find it.
    /// </summary>
    private DrawnObject? GetFogAtCellLoc(int x, int y) =>
        Fog.Find(piece => Board.MapWorldToGrid(piece.Position2D) is var grid && (int)grid.X == x && (int)grid.Y == y);

    private void UnfogATile_ClearAt(DrawnObject fog, int x, int y, bool playSound)
    {
        var place = fog.Position3D;
        int width = fog.Definition?.WidthInTiles ?? 1;
        int height = fog.Definition?.HeightInTiles ?? 1;
        fog.DestroyDrawnObject(DeathReasonID.PurposeFulfilled);
        for (int i = 0; i < width; i++)
        for (int j = 0; j < height; j++)
        {
            // A cloud of 2 by 2 at (4, 7) queues (4, 7), (4, 8), (5, 7) and (5, 8). Their groups
            // stay in the fog map until LoadCells_Unfog, so the next line can still read them.
            cells_Unfogged.Enqueue((x + i, y + j));
            Board.Instance!.LayEarthAround(x + i, y + j, Board.Instance.m_fogMap!.GetFogGroupId(x + i, y + j));
            Globals.CreateFromTemplateAt(ClearParticles, place + new Vector3(i, j, 0));
        }
        if (playSound)
            AudioManager.PlayAt(AudioManager.SFX_FogUnitCleared, place);
    }

    private string ClearParticles =>
        isKeyedFog ? "ParticleRoot_FogCleared_CloudDungeon"
        : IsAnyPremiumType() ? "ParticleRoot_PremiumFogCleared"
        : "2D_WaterMagic_01";

    private void DestroyFogArea()
    {
        // Kept now, because the sign and the area's root are destroyed before the position is
        // used.
        var place = Object.Position;
        // The player wants to see the new land first.
        InputManager.NotePlay();
        if (isLeafActivityFog)
        {
            FogMap.LeafActivityCurFogAreas.Remove(m_fogGroup);
            FogMap.LeafActivityCurFogGroupIDList.Remove(m_fogGroup);
            QVAnalyticsHelper.ScoresActivity_UnLockFog(m_fogGroup.ToString(), m_fogGoal?.TimesToComplete ?? 0);
            GoalManager.UpdateAllLeafFogGoalState();
            LeafTreeKeeper.Instance?.UpdateLeafActivityState();
        }
        QVAnalyticsHelper.TrackSimpleEvent("unlock_fog", m_fogGroup.ToString());
        Board.Instance!.m_fogMap!.FogAreas.Remove(m_fogGroup);
        m_areaRoot.OrNone()?.Destroy();
        m_drawnObject.OrNone()?.DestroyDrawnObject(DeathReasonID.PurposeFulfilled);
        // The neighbours decide anew whether their signs show, after this area has left the map's
        // list.
        if (!isLeafActivityFog)
            NotifyNeighborsToCheckVisibility();
        LifeCycleMgr.Instance.OnFogOpened(m_fogGroup, place);
        if (!Game.TutorialOn)
            return;
        if (TomeTip.EverViewed(GameTipTypeID.Tip_ScreenDragLock))
        {
            BouncingArrow.Disable(HelpArrowTypeID.ExitLevel);
            TomeTip.GetTip(nameof(GameTipTypeID.Tip_FirstUnfog))?.Place = new Bounds(place, newLandReach);
            TomeTip.ShowGameTip(GameTipTypeID.Tip_FirstUnfog);
        }
        else
        {
            CommonUISystem.Instance?.mainPanel.OrNone()?.ScrollLockButton.OrNone()?.PointOut();
        }
    }

    // The first areas of the camp bring the lessons with them.
    private void TeachOnOpening(FogGroupID group)
    {
        switch (group)
        {
            case FogGroupID.A0:
                CheckMergeStepTutor();
                break;
            case FogGroupID.D:
                // Without the lessons that reveal it, the book's button comes at once.
                CommonUISystem.Instance?.SetDiscoveryBtnState();
                break;
            case FogGroupID.C:
                if (LevelDataManager.LevelData[Level.LevelHomeID] is { } home)
                {
                    home.TryUpdateActiveGoalSetIfChainsExist();
                    GoalManager.SetLevelGoalsTextAndState(home.ActiveStarGoals, true);
                }
                break;
            // A0, C and D have their own cases, so this takes the other groups that come after A0.
            // Those before it bring no lesson.
            case > FogGroupID.A0:
                LessonOrder.LeaveFirstLand();
                HudButtons.Refresh();
                break;
        }
    }

    /// <summary>The first fog lifts: its own lesson is over, and that in merging follows.</summary>
    public static void CheckMergeStepTutor()
    {
        // Moves on only if the current step is about this fog; otherwise a different lesson would
        // be skipped.
        if (UI_TutorManager.Instance.BoardStep?.IsAbout(FogGroupID.A0) == true)
            UI_TutorManager.Instance.GoNextTutor();
    }
}
