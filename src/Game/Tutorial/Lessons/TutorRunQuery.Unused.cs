using static Zuvivi.Tutorial.TutorStep;

namespace Zuvivi.Tutorial;

// Members of the agreed interface that the game itself doesn't use.
public static partial class TutorRunQuery
{
    public static bool ClickBattlePass() => IsIdleAtHome && IsPending(Tip_ClickBattlePass) && IsBattlePassAtItsStart;

    private static bool IsBattlePassAtItsStart =>
        BattlePassActivity.Instance.GetCurrentLevel() == 0 || BattlePassSystem.JudgeLevelRewardCanCollect(1, isUp: false) == BattlePassRewardState.Ready;
}
