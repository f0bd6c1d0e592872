namespace Zuvivi.Seasonal;

/// <summary>The tester's commands for the merge challenge.</summary>
internal static class MergeChallengeCommands
{
    [Command("challenge-score", "challenge-score 50: begins the running merge challenge and adds score")]
    internal static void AddScore(int score)
    {
        var challenge = MergeChallengeManager.Instance;
        if (!challenge.UpdateCheckEventState() || !challenge.IsPlayable)
            throw new CommandException("No merge challenge is running for this camp.");
        challenge.isStartActivity = true;
        challenge.GetScore(score);
    }
}
