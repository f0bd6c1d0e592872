namespace Zuvivi.BattlePass;

// The game itself doesn't call these.
public sealed partial class UIPanel_BattlePass
{
    /// <summary>Moves the pass up by so many levels.</summary>
    public static void SetLevelAndScore(int buyLevel)
    {
        if (buyLevel > 0)
            Pass.SetLevel(Pass.GetCurrentLevel() + Math.Min(buyLevel, BattlePassActivity.LEVEL_MAX - Pass.GetCurrentLevel()));
    }
}
