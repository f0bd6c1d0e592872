namespace Zuvivi.Seasonal;

/// <summary>The tester's commands for October's jars.</summary>
internal static class HalloweenCommands
{
    [Command("hammers", "hammers 10: adds hammers for October's jars")]
    internal static void AddHammers(int count) => Halloween2024Manager.Instance.GainHammer(count, "console");
}
