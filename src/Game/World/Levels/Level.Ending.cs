namespace Zuvivi.Worlds;

// How a level ends: won, lost or begun anew.
public sealed partial class Level
{
    private Timer m_stateDelay = new(1f);
    private LevelCompleteStateID m_completedState;
    private LevelDefeatedStateID m_defeatedState;
    private ResettingStateID m_resettingState;

    /// <summary>The win waits while the shop is open.</summary>
    public static bool isOpenPremiumShop { get => My.isOpenPremiumShop; set => My.isOpenPremiumShop = value; }

    /// <summary>Share of the usual points that dead land gives when a win heals it.</summary>
    public static float s_winDeadTileRestorePointsMult => Tuning.Current.s_winDeadTileRestorePointsMult;

    public static RangeF s_speedBonusPointsMutliplierRange => Tuning.Current.s_speedBonusPointsMutliplierRange ?? new RangeF();

    public LevelCompleteStateID CompletedState => m_completedState;

    public LevelDefeatedStateID DefeatedState => m_defeatedState;

    /// <summary>The player has chosen what to take home.</summary>
    [Pending] public void BringHomeMenuDone() { }

    [Pending] public void LevelComplete_LockInLevelStats() { }

    [Pending] public void LevelComplete_LockInAccomplishedGoals() { }

    [Pending] public void LevelComplete_LockInAnyProgressRewards() { }

    [Pending]
    private void StartWin()
    {
        m_state = LevelStateID.Complete;
        LevelComplete = true;
    }

    [Pending]
    private void Update_Complete()
    {
        if (m_completedState == LevelCompleteStateID.ReturnToWorldMap)
            Game.Request_LoadHomeLevelMap();
    }

    [Pending] private void Update_Defeat() => m_stateDelay.Update(Session.Clock.FrameTime);

    [Pending]
    private void Update_Resetting()
    {
        if (m_resettingState == ResettingStateID.StartReset)
            m_resettingState = ResettingStateID.PauseBeforeExit;
    }
}
