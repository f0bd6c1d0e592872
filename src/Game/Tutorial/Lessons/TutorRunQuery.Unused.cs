using static Zuvivi.Tutorial.TutorStep;

namespace Zuvivi.Tutorial;

// The game itself doesn't call these.
public static partial class TutorRunQuery
{
    public static bool ClickBattlePass() => IsIdleAtHome && IsPending(Tip_ClickBattlePass) && IsBattlePassAtItsStart;

    private static bool IsBattlePassAtItsStart =>
        BattlePassActivity.Instance.GetCurrentLevel() == 0
        || BattlePassSystem.JudgeLevelRewardCanCollect(1, isUp: false) == BattlePassRewardState.Ready;
}
