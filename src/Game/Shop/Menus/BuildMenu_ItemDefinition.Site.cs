namespace Zuvivi.Shop;

public sealed partial class BuildMenu_ItemDefinition
{
    public MatchObjectDefinition? ObjectDef;
    public int SpeedUpCost;
    public int BuildTime_Hours;
    public int BuildTime_Mins;
    public int BuildTime_Seconds;
}
