namespace Zuvivi.Seasonal;

/// <summary>The tester's commands for the mystery box.</summary>
internal static class MysteryBoxCommands
{
    [Command("box-tickets", "box-tickets 10: adds tickets for the mystery box")]
    internal static void AddTickets(int count) => MysteryBoxMgr.Instance.GainTicket(count, "");
}
