namespace Zuvivi.Ads;

public static partial class AdManager
{
    /// <summary>Where an advert is offered.</summary>
    public enum ADTag
    {
        Default,
        BabyTask,
        Chest,
        ChestRoom,
        Energy,
        WakeUpElf,
        AddChallengeTime,
        HomeADIcon,
        DailyPackAD,
        FinishLevel,
        SkipAD,
        BringHomeRewardCard,
        BoatAD,
        BottleAD,
        HomeMergeRandomPack,
        ChestRoomFreeChest,
        SignInAD,
        ADShop,
        FlyAD_Garden,
        FlyAD_Level,
        FlyAD_Event,
        EventFreeCard,
        InAppMessage,
        AutoEnergy,
        AutoInterstitial,
        ScoreActivity,
        EventDoubleReward,
        FreshManEnergy,
        SpacePot,
        EventCoinDraw,
        BPWeeklyRefresh,
        BPWeeklyVaultRefresh,
        MysteryBox,
        CollectCard,
        LevelComplete,
        GardenAD,
        CloseGame,
    }
}
