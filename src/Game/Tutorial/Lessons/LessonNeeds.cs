namespace Zuvivi.Tutorial;

/// <summary>What lessons ask of features that aren't built yet. Each feature's builder puts the real call here.</summary>
internal static class LessonNeeds
{
    /// <summary>The newcomer's unlimited energy was never taken or collected, and waits.</summary>
    public static bool IsEnergyGiftWaiting => FreshmanRewardSystem.Instance.IsEnergyNeverCollected;

    /// <summary>The pass is at level 0, or its first free reward is ready.</summary>
    public static bool IsBattlePassAtItsStart =>
        BattlePassActivity.Instance.GetCurrentLevel() == 0 || BattlePassSystem.JudgeLevelRewardCanCollect(1, isUp: false) == BattlePassRewardState.Ready;

    /// <summary>A forced level-up for a pass at level 0.</summary>
    public static void RaiseBattlePassToFirstLevel()
    {
        if (BattlePassActivity.Instance.GetCurrentLevel() == 0)
            BattlePassActivity.Instance.TryComplete(true, 0);
    }
}
