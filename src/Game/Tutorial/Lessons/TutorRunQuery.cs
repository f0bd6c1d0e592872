using static Zuvivi.Tutorial.TutorStep;

namespace Zuvivi.Tutorial;

/// <summary>The start conditions of the lessons around the first timed level, the energy gift, premium land and the battle pass.</summary>
public static partial class TutorRunQuery
{
    private const string FirstLevel = "Level_1_1";
    private const string FirstChallenge = "Level_2_2_Challenge";
    private const string SecondChallenge = "Level_2_6_Challenge";

    private static UI_TutorManager Lessons => UI_TutorManager.Instance;
    private static bool IsIdleAtHome => !Lessons.IsTutoring() && Game.InAHomeArea;
    private static bool IsFogDGone => Board.Instance?.m_fogMap?.IsExistFogArea(FogGroupID.D) != true;
    private static bool HasPremiumLand => Enumerable.Range(1, PremiumLandManager.Count).Any(PremiumLandManager.DidPurchasePremiumLand);
    private static bool IsBeforeFirstChallenge => IsWon(FirstLevel) && !IsWon(FirstChallenge);

    private static bool IsFirstChallengeWonOnce =>
        LevelManager.Instance?.lastEnterLevelInfo.lastEnterLevelID == FirstChallenge
        && LevelDataManager.LevelData[FirstChallenge] is { TimesWon: 1 };

    /// <summary>The player has come home from the first win of the first level.</summary>
    public static bool IsFirstHomecoming =>
        LevelManager.Instance?.lastEnterLevelInfo.lastEnterLevelID == FirstLevel
        && LevelDataManager.LevelData[FirstLevel] is { TimesWon: <= 1 };

    public static bool IsAfterFirstLessons => !IsPending(Tip_FreshMan) && IsPending(Tip_ElvesBook_2);

    public static bool ClickLevelDoubleReward() =>
        !Lessons.IsTutoring() && Game.CurrentLevel?.ID == FirstChallenge && !IsWon(FirstChallenge) && IsPending(Tip_ClickLevelDoubleReward);

    public static bool CheckBeforeLevelReward() => IsIdleAtHome && IsFirstChallengeWonOnce && IsPending(Tip_ClickLevelRewardLootOrb);

    /// <summary>Also on a later day, as long as something waits in a bubble.</summary>
    public static bool ClickLevelRewardLootOrb() =>
        Lessons.IsRunThisTutorNow(Tip_BeforeFreshMan)
        || CheckBeforeLevelReward()
        || IsIdleAtHome
            && IsWon(FirstChallenge)
            && IsPending(Tip_ClickLevelRewardLootOrb)
            && DrawnObject.Owned(CategoryID.LootOrbs).Count > 0;

    public static bool FreshManEnergy_BeforeLevel4() =>
        IsIdleAtHome && !IsPending(Tip_PremiumLand) && IsPending(Tip_FreshMan) && IsEnergyGiftWaiting && IsBeforeFirstChallenge;

    public static bool PremiumLandPurchered_BeforeLevel4() =>
        IsIdleAtHome && IsPending(Tip_FreshMan) && HasPremiumLand && IsEnergyGiftWaiting && IsBeforeFirstChallenge;

    public static bool PremiumLand_BeforeLevel4() =>
        IsIdleAtHome && IsPending(Tip_PremiumLand) && !HasPremiumLand && IsBeforeFirstChallenge;

    public static bool WeekBattlePass_Level10() =>
        IsIdleAtHome && IsPending(Tip_WeekBattlePass) && IsPending(Tip_QuestGiver) && IsWon(SecondChallenge);

    public static bool FreshManEnergy_Level4() =>
        IsIdleAtHome && IsPending(Tip_FreshMan) && !IsPending(Tip_PremiumLand) && IsEnergyGiftWaiting && IsWon(FirstChallenge);

    public static bool PremiumLand_Level4() =>
        IsIdleAtHome && !IsPending(Tip_ClickLevelRewardLootOrb) && IsPending(Tip_PremiumLand) && !HasPremiumLand && IsWon(FirstChallenge);

    public static bool PremiumLandPurchered_Level4() =>
        IsIdleAtHome
        && !IsPending(Tip_ClickLevelRewardLootOrb)
        && IsPending(Tip_FreshMan)
        && HasPremiumLand
        && IsEnergyGiftWaiting
        && IsWon(FirstChallenge);

    public static bool MonthCard() => IsIdleAtHome && IsPending(Tip_MonthCard) && !IsPending(Tip_DiscoverUnLock) && IsFogDGone;

    public static bool BattlePassFogD() =>
        IsIdleAtHome && IsPending(Tip_ClickBattlePass) && !IsPending(Tip_DiscoverUnLock) && !IsPending(Tip_MonthCard) && IsFogDGone;

    private static bool IsEnergyGiftWaiting => FreshmanRewardSystem.Instance.IsEnergyNeverCollected;

    private static bool IsPending(TutorStep step) => Lessons.IsPending(step);

    private static bool IsWon(string level) => LevelDataManager.LevelData[level] is { EverCompleted: true };
}
