namespace Zuvivi.BattlePass;

/// <summary>The season of the month.</summary>
public static partial class CompetitionSeason
{
    [Pending] public static void UpdateSeason() { }
}
