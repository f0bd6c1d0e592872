namespace Zuvivi.BattlePass;

/// <summary>Which creature the battle pass brings in which month.</summary>
[Pending]
public static partial class BattlePassElfConfig
{
    public static string GetCurMonthBattlePassElfName(string name) => name;

    [Pending] public static void LoadBattlePassElfConfig() { }
}
