namespace Zuvivi.Tutorial;

/// <summary>Start conditions of lessons.</summary>
public static partial class TutorRunQuery
{
    [Pending] public static bool CheckBeforeLevelReward() => false;
    [Pending] public static bool PremiumLand_BeforeLevel4() => false;
    [Pending] public static bool PremiumLandPurchered_BeforeLevel4() => false;
    [Pending] public static bool WeekBattlePass_Level10() => false;
    [Pending] public static bool ClickLevelRewardLootOrb() => false;
    [Pending] public static bool ClickLevelDoubleReward() => false;
}
