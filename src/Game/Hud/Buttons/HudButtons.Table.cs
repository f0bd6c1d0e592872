using static Zuvivi.Tutorial.TutorStep;
using static Zuvivi.Worlds.FogGroupID;

namespace Zuvivi.Hud;

// One row for each button: its name, the lesson that presents it, the fog area that it waits for, and whether it is open. Those that wait come in this order.
public static partial class HudButtons
{
    private static readonly HudButton[] rows =
    [
        // Places of the HUD
        new("Btn_Setting", SD_MergeStep3, isOpen: static () => true) { Place = static hud => hud.settingBtn, ComesAnyway = HasWon },
        new("Btn_Profile", SD_MergeStep3, isOpen: static () => Game.InLevelOrHome && !Game.InAnEventArea) { Place = static hud => hud.profile, ComesAnyway = HasWon },
        new("Btn_Shop", Tip_ItemStore, isOpen: static () => IsAtHome() || !Game.IsActiveLevel() && Component_ShopMenu.HasChestsToSell) { Place = static hud => hud.UberShopButton!.Object, ComesAnyway = HasWon },
        new("Bar_Coins", isOpen: AreBarsOpen) { Place = static hud => hud.Obj_Bar_Coins!.Object },
        new("Bar_Stone", isOpen: AreBarsOpen) { Place = static hud => hud.Obj_Bar_Stone!.Object },
        new("Bar_Premium", isOpen: AreBarsOpen) { Place = static hud => hud.Obj_Bar_Premium!.Object },
        new("Btn_ZuviviBook", Tip_ZuviviBook, isOpen: IsAtHome) { Place = static hud => hud.Obj_ZuviviBookButton, ComesAnyway = static () => HasWon() || ZuviviBookPip.ShouldZuviviBookButtonBeVisible },
        new("Btn_ChooseLevel", Tip_AllAsleep, isOpen: IsAtHome) { Place = static hud => hud.btn_chooseLevel, ComesAnyway = HasWon },
        new("Btn_Discovery", Tip_DiscoverUnLock, isOpen: HUD_Button_Discovery.WantsToShow) { Place = static hud => hud.DiscoveryHudButton!.Object },
        new("Btn_Friends", Tip_Friend_1, isOpen: static () => IsAtHome() && AreOpeningLessonsOver) { Place = static hud => hud.friendBtn },
        new("Btn_VictoryChests", Tip_UnlockChest, isOpen: static () => Component_VictoryChestsEntryButton.IsOnHud) { Place = static hud => hud.victoryChestsInventory!.Object },
        new("Icon_DailyTask", Tip_DailyTask),
        new("Btn_Season", Tip_ClickBattlePass),
        new("Btn_EMail", isOpen: static () => IsAtHome() && LevelDataManager.TotalStarsEarned > 0) { Place = static hud => hud.btn_email },
        new("Btn_BackHome", isOpen: static () => Game.InAwayLevel && !(Game.InLevelStart1 && !HasWon())) { Place = static hud => hud.btn_backHome },
        new("Btn_EventExit", isOpen: static () => Game.InAnEventArea) { Place = static hud => hud.btn_EventLevel_Exit },
        new("EventCountDown", isOpen: static () => Game.InAnEventArea) { Place = static hud => hud.inEvent_CountDownClock },

        // New ones that hop in
        new("Btn_ScrollLock", area: A0, isOpen: static () => IsAtHome() ? HasWon() : !Game.InAnEventArea_Type2_ScorePuzzle) { Place = static hud => hud.ScrollLockButton!.Object },
        new("Network_Error", area: A0),
        new("Btn_LogInReward", area: E) { Place = static hud => hud.btn_logInReward },
        new("Icon_TimedShop", area: F, isOpen: IsAtHome) { Place = static hud => hud.icon_TimedShop!.Object, BubbleAt = new Vector2(0, 122) },
        new("Btn_MapleLeaf", area: NONE),
        new("Btn_CumulativePayment", area: NONE) { Place = static hud => hud.btn_cumulativePayment },
        new("Btn_DiamondDeplete", area: NONE) { Place = static hud => hud.btn_DiamondDeplete },
        new("Icon_MergeChallenge", area: NONE),
        new("Icon_Halloween2024Activity", area: NONE),
        new("Icon_NewPlayerRank", area: G),
        new("Icon_Halloween2024Pack", area: NONE),
        new("Btn_DailyPass", Tip_MonthCard, area: H) { Place = static hud => hud.btn_dailyPass },
        new("Icon_CommonPack", area: H) { Place = static hud => hud.btn_commonPack, LaterArea = E },
        new("Btn_Event", area: NONE),
        new("Btn_GiftCenter", area: I) { Place = static hud => hud.btn_giftCenter },
        new("Icon_SeasonPuzzle_Ex", area: I),
        new("Icon_MysteryBox_Ex", area: J),
        new("Btn_ChallengeActive", area: J),
        new("Icon_Halloween", area: J) { Place = static hud => hud.btn_halloweenBtn.Object },
        new("Icon_BlackFridayCountDown", area: J),
        new("Icon_ThanksGiving", area: J),
        new("Icon_ChristmasCountDown", area: J),
        new("Icon_ChristmasPack", area: J),
        new("Icon_ElfCyclePack", area: J),
        new("Icon_InfinityPack", area: J),
        new("Icon_ThreeChooseOne", area: J),
        new("Icon_OpenBox", area: J),
        new("Icon_LimitCumulative", area: K),
        new("Btn_FridayActivity", area: K),
    ];

    private static bool IsAtHome() => Game.InAHomeArea;

    private static bool HasWon() => LevelDataManager.IsFirstLevelWon;

    private static bool AreBarsOpen() => Find("Btn_Shop").IsPresented;
}
