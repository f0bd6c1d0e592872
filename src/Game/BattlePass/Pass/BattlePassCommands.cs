/*
 * Lets a tester put the pass at a chosen level and progress, or grant the gold pass, by calling
 * BattlePassActivity directly.
 */
namespace Zuvivi.BattlePass;

/// <summary>The tester's commands for the monthly pass.</summary>
internal static class BattlePassCommands
{
    [Command("pass", "pass 12 5: sets the monthly pass to a level, and the progress of its next task")]
    internal static void SetLevel(int level, int progress = 0)
    {
        if (level is < 0 or > BattlePassActivity.LEVEL_MAX || progress < 0)
            throw new CommandException($"Name a level from 0 to {BattlePassActivity.LEVEL_MAX}.");
        var pass = BattlePassActivity.Instance;
        // The level goes first, then the progress towards its next task; TryComplete comes last,
        // when both are in place.
        pass.SetLevel(level);
        pass.SetSatisfactionCount(progress);
        pass.TryComplete(false, 0);
    }

    [Command("gold-pass", "gold-pass: grants this month's gold pass")]
    internal static void GrantGoldPass() => BattlePassActivity.Instance.OnPayGoldPass();
}
