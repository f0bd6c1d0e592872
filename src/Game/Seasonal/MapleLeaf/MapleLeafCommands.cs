namespace Zuvivi.Seasonal;

/// <summary>Tester's commands for the season land.</summary>
internal static class MapleLeafCommands
{
    [Command("leaves", "leaves 100: adds leaf points for the season land")]
    internal static void Leaves(int points)
    {
        if (!Game.InAHomeArea || Game.CurrentLevel is not { } home)
            throw new CommandException("Leaves count only at home.");
        home.UpdateLeafPoints(points);
    }
}
