/*
 * Lets a tester force a result: both commands meet in one helper, which refuses camps and levels
 * not in play with an error, closes the open UI and then switches the level's state.
 */
namespace Zuvivi.Worlds;

/// <summary>Tester's commands that end the running level.</summary>
internal static class LevelEndCommands
{
    [Command("win", "win: wins the running level")]
    public static void Win() => End(LevelStateID.Complete);

    [Command("lose", "lose: loses the running level")]
    public static void Lose() => End(LevelStateID.Defeat);

    private static void End(LevelStateID state)
    {
        if (Game.CurrentLevel is not { State: LevelStateID.Playing, Data.IsAHomeArea: false } level)
            throw new CommandException("No level is being played.");
        UIManager.Instance!.CloseAllUI(false, false);
        level.SetState(state);
    }
}
