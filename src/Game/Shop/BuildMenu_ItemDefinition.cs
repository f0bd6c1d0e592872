/*
 * Pairs a match object with its speed-up cost and a build time split into hours, minutes and
 * seconds.
 */
namespace Zuvivi.Shop;

/// <summary>What can be built.</summary>
public partial class BuildMenu_ItemDefinition
{
    public MatchObjectDefinition? ObjectDef;
    public int SpeedUpCost;
    public int BuildTime_Hours;
    public int BuildTime_Mins;
    public int BuildTime_Seconds;

    [Pending] public static void Init_LoadDefinitions() { }
}
