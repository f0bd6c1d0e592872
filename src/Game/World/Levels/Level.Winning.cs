namespace Zuvivi.Worlds;

// The win on the board: the land heals, dead things revive, plants sprout and summoned elves go home.
public sealed partial class Level
{
    private const float k_win_pauseBeforeHealDeadLand = 2;
    private const float k_win_pauseBetweenHeals = 0.2f;
    private const float k_win_pauseBeforeLevelCompleteBanner = 2.5f;
    private const int k_winSpawn_minEmptyTilesToLeave = 5;
    private const float PauseBetweenUnSummons = 0.6f;

    private LevelCompleteStateID m_completedState;

    // Nothing is healed then, but the points of the winning merge still arrive.
    private bool isWonOnLivingLand;

    /// <summary>The dead cells in rings around the winning item, nearest first.</summary>
    private Queue<Cell[]> m_deadCells = [];
    private Queue<DrawnObject> m_decayedObjects = [];
    private Queue<Monster> m_monstersToUnSummon = [];
    private LootTable? m_winSpawnTable;
    private int m_winSpawnLifeOnEmptyTilesUntilThisManyRemain;

    /// <summary>The win waits while the shop is open.</summary>
    public static bool isOpenPremiumShop
    {
        get => My.isOpenPremiumShop;
        set => My.isOpenPremiumShop = value;
    }

    /// <summary>Share of the usual points that dead land gives when a win heals it.</summary>
    public static float s_winDeadTileRestorePointsMult => Tuning.Current.s_winDeadTileRestorePointsMult;

    public static RangeF s_speedBonusPointsMutliplierRange => Tuning.Current.s_speedBonusPointsMutliplierRange ?? new RangeF();

    public LevelCompleteStateID CompletedState => m_completedState;

    private static CommonUISystem Hud => CommonUISystem.Instance!;

    private void StartWin()
    {
        var data = Data!;
        m_state = LevelStateID.Complete;
        QVAnalyticsHelper.Level_End(data.LevelIndex, ID, "Complete", data.GetNumStarGoalsComplete());
        if (data is { IsChallenge: true, IsNormalLevel: true })
            FridayActiveManager.Instance.AddStartNum(1);
        if (MMHelper.IsTodayDailyFirstLevel())
        {
            QVAnalyticsHelper.ia_analysis_action("ia_level_complete_dailyfirst", new() { ["item"] = ID, ["index"] = $"{data.LevelIndex}" });
            MMHelper.SetTodayDailyFirstTime();
        }
        LevelComplete = true;
        // Saved before any reward is given, so that a crash neither loses the win nor lets it be won twice.
        SaveInNextFrame();
        AdjustEvents.OnLevelComplete(ID);
        ChallengeLevelController.Instance!.Deactivate();
        DelayInvoke.DelayDo(
            () =>
            {
                if (Game.CurrentLevel == this)
                    Hud.HideMainPanel_ForNoLevelWinUI();
            },
            1
        );
        MusicManager.AudioPlayer?.FadeOut(5, 0, false);
        isWonOnLivingLand = Board.Instance!.DeadCells.Count == 0 && GetDecayedObjects().Count == 0;
        if (isWonOnLivingLand)
            SetToUnsummonDelayState();
        else
            SetWinStep(LevelCompleteStateID.PauseBeforeHealDeadLand, k_win_pauseBeforeHealDeadLand);
    }

    private void Update_Complete()
    {
        if (isOpenPremiumShop)
            return;
        m_stateDelay.Update(Session.Clock.FrameTime, false);
        if (m_completedState < LevelCompleteStateID.BringHomeMenu)
            foreach (var monster in Monster.Monsters)
                monster.Cheer();
        switch (m_completedState)
        {
            case LevelCompleteStateID.PauseBeforeHealDeadLand:
                if (!m_stateDelay.Going)
                    SetToHealDeadLandState();
                break;
            case LevelCompleteStateID.HealDeadLand:
                Update_Complete_HealDeadLand();
                break;
            case LevelCompleteStateID.BringDeadThingsToLife:
                Update_Complete_BringDeadThingsToLife();
                break;
            case LevelCompleteStateID.CreateLifeOnEmptyTiles:
                Update_Complete_CreateLifeOnEmptyTiles();
                break;
            case LevelCompleteStateID.UnSummon:
                if (m_monstersToUnSummon.Count == 0)
                    SetWinStep(LevelCompleteStateID.LevelWinBanner, k_win_pauseBeforeLevelCompleteBanner);
                else if (TakeTurn() && m_monstersToUnSummon.Dequeue().OrNone() is { } monster)
                    OwnedMonsterManager.UnSummon(monster);
                break;
            case LevelCompleteStateID.LevelWinBanner:
                if (!m_stateDelay.Going)
                    Update_Complete_LevelWinBanner();
                break;
            case LevelCompleteStateID.PauseBeforeLevelStatsScreen:
                if (!m_stateDelay.Going)
                    SetToStarTallyState();
                break;
            case LevelCompleteStateID.StarTally:
                if (TakeTurn())
                    Update_Complete_StarTally();
                break;
            case LevelCompleteStateID.PointsTally:
                if (!m_stateDelay.Going)
                    Update_Complete_Points();
                break;
            case LevelCompleteStateID.TimeTally or LevelCompleteStateID.BringHomeMenu:
                break;
            case LevelCompleteStateID.ReturnToWorldMap:
                EndWin();
                break;
            case LevelCompleteStateID.NONE:
                GuiManager.ErrorMessage("Should not be in Level::Update_Complete() when m_completedState is set to NONE.");
                break;
            default:
                GuiManager.ErrorMessage("Unhandled Level Complete State: " + m_completedState);
                break;
        }
    }

    private void SetWinStep(LevelCompleteStateID step, float delay) => (m_completedState, m_stateDelay) = (step, new Timer(delay));

    /// <summary>True when the delay has run out; it then starts again.</summary>
    private bool TakeTurn()
    {
        if (m_stateDelay.Going)
            return false;
        m_stateDelay.Reset();
        return true;
    }

    private void SetToHealDeadLandState()
    {
        var cells = Board.Instance!.DeadCells;
        if (cells.Count > 0)
        {
            var winner = DrawnObject
                .GetAllDrawnObjects()
                .FirstOrDefault(item =>
                    item.Exists() && !item.IsIcon && item.Definition?.TemplateName == Data!.LevelCompletion_TemplateName
                );
            var origin = winner is null ? cells[0].Center : new Vector2(winner.Position3D.X, winner.Position3D.Y);
            var source = Board.Instance.LivingCells.Concat(cells).MinBy(cell => Vector2.DistanceSquared(cell.Center, origin))!;
            m_deadCells = new(
                cells
                    .GroupBy(cell =>
                        (int)MathF.Round(new Vector2(cell.m_xIndex - source.m_xIndex, cell.m_yIndex - source.m_yIndex).Length())
                    )
                    .OrderBy(static ring => ring.Key)
                    .Select(static ring => ring.ToArray())
            );
            LevelUtils.Stats.noOfTilesHealedByAutomaticallyAtEnd = cells.Count;
        }
        SetWinStep(LevelCompleteStateID.HealDeadLand, k_win_pauseBetweenHeals);
    }

    private void Update_Complete_HealDeadLand()
    {
        if (m_deadCells.Count == 0)
        {
            m_decayedObjects = GetDecayedObjects();
            SetWinStep(LevelCompleteStateID.BringDeadThingsToLife, k_win_pauseBetweenHeals);
        }
        else if (TakeTurn())
        {
            foreach (var cell in m_deadCells.Dequeue())
                cell.DeathComponent.OrNone()?.InstantHeal(s_winDeadTileRestorePointsMult);
        }
    }

    private static Queue<DrawnObject> GetDecayedObjects() =>
        new(
            DrawnObject
                .GetAllDrawnObjects()
                .Where(static item => item.Exists() && item is { IsInAKillableState: true, Definition.IsDecayObject: true })
        );

    private void Update_Complete_BringDeadThingsToLife()
    {
        if (m_decayedObjects.Count == 0)
            SetToSpawnLifeOnEmptyTilesState();
        else if (
            TakeTurn()
            && m_decayedObjects.Dequeue().OrNone() is { IsInAKillableState: true, Selected: false } item
            && item.Definition?.TransformOnLevelWinLootTable?.DropTemplate() is { } revived
        )
            item.DestroyAndReplaceWith(MatchObjectDefinition.GetDefinition(revived), false);
    }

    private void SetToSpawnLifeOnEmptyTilesState()
    {
        SetWinStep(LevelCompleteStateID.CreateLifeOnEmptyTiles, k_win_pauseBetweenHeals);
        int empty = Board.Instance!.EmptyCells.Count;
        if (empty <= k_winSpawn_minEmptyTilesToLeave)
            return;
        m_winSpawnLifeOnEmptyTilesUntilThisManyRemain = Globals.RandomInt(k_winSpawn_minEmptyTilesToLeave, empty);
        m_winSpawnTable = LootTable.LootTables[Globals.RandomElement(TemplateDB.kTemplateNames_DeathToLife)!];
    }

    private void Update_Complete_CreateLifeOnEmptyTiles()
    {
        if (m_winSpawnTable is null || Board.Instance!.EmptyCells.Count <= m_winSpawnLifeOnEmptyTilesUntilThisManyRemain)
        {
            SetToUnsummonDelayState();
            return;
        }
        if (!TakeTurn())
            return;
        // An empty cell that takes nothing would otherwise hold up the win for good.
        if (
            m_winSpawnTable.DropTemplate() is { } name
            && DrawnObject.AddItemToFreeCell(name, "ParticleRoot_SpawnLife", showTip: false, allowLootOrb: false, followTarget: false)
                is { } item
        )
            DrawnObject.PlayMatchCreatedSound(item);
        else
            m_winSpawnLifeOnEmptyTilesUntilThisManyRemain++;
    }

    private void SetToUnsummonDelayState()
    {
        m_monstersToUnSummon = new(GetSummonedMonsters());
        SetWinStep(LevelCompleteStateID.UnSummon, PauseBetweenUnSummons);
    }
}
