using static Zuvivi.Content.FogGroupID;
using static Zuvivi.Tutorial.TutorStep;

namespace Zuvivi.Hud;

// One row for each button: its name, the lesson that presents it, the fog area that it waits for, and whether it is open. Those that wait come in this order.
public static partial class HudButtons
{
    private static readonly HudButton[] rows =
    [
        // Places of the HUD
        new("Btn_Setting", SD_MergeStep3, isOpen: static () => true) { ComesAnyway = HasWon },
        new("Btn_Profile", SD_MergeStep3, isOpen: static () => Game.InLevelOrHome && !IsInEvent()) { ComesAnyway = HasWon },
        new("Btn_Shop", Tip_ItemStore, isOpen: static () => IsAtHome() || !Game.IsActiveLevel() && Component_ShopMenu.HasChestsToSell)
        {
            ComesAnyway = HasWon,
        },
        new("Bar_Coins", isOpen: AreBarsOpen),
        new("Bar_Stone", isOpen: AreBarsOpen),
        new("Bar_Premium", isOpen: AreBarsOpen),
        new("Btn_ZuviviBook", Tip_ZuviviBook, isOpen: IsAtHome)
        {
            ComesAnyway = static () => HasWon() || ZuviviBookPip.ShouldZuviviBookButtonBeVisible,
        },
        new("Btn_ChooseLevel", Tip_AllAsleep, isOpen: IsAtHome) { ComesAnyway = HasWon },
        new("Btn_Discovery", Tip_DiscoverUnLock, isOpen: HUD_Button_Discovery.WantsToShow),
        new("Btn_Friends", Tip_Friend_1, isOpen: static () => IsAtHome() && AreOpeningLessonsOver),
        new("Btn_VictoryChests", Tip_UnlockChest, isOpen: static () => Component_VictoryChestsEntryButton.IsOnHud),
        new("Icon_DailyTask", Tip_DailyTask),
        new("Btn_Season", Tip_ClickBattlePass),
        new("Btn_EMail", isOpen: static () => (IsAtHome() || IsInEvent()) && LevelDataManager.TotalStarsEarned > 0),
        new("Btn_BackHome", isOpen: static () => Game.InAwayLevel && !IsInEvent() && (HasWon() || !Game.InLevelStart1)),
        new("Btn_EventExit", isOpen: IsInEvent),
        new("EventCountDown", isOpen: IsInEvent),
        // New ones that hop in
        new("Btn_ScrollLock", area: A0, isOpen: static () => IsAtHome() ? HasWon() : !Game.InAnEventArea_Type2_ScorePuzzle),
        new("Network_Error", area: A0),
        new("Btn_LogInReward", area: E),
        new("Icon_TimedShop", area: F, isOpen: IsAtHome) { BubbleAt = new Vector2(0, 122) },
        new("Btn_MapleLeaf", area: NONE),
        new("Btn_CumulativePayment", area: NONE),
        new("Btn_DiamondDeplete", area: NONE),
        new("Icon_MergeChallenge", area: NONE),
        new("Icon_Halloween2024Activity", area: NONE),
        new("Icon_NewPlayerRank", area: G),
        new("Icon_Halloween2024Pack", area: NONE),
        new("Btn_DailyPass", Tip_MonthCard, area: H),
        new("Icon_CommonPack", area: H) { LaterArea = E },
        new("Btn_Event", area: NONE),
        new("Btn_GiftCenter", area: I),
        new("Icon_SeasonPuzzle_Ex", area: I),
        new("Icon_MysteryBox_Ex", area: J),
        new("Btn_ChallengeActive", area: J),
        new("Icon_Halloween", area: J),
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

    private static bool IsInEvent() => Game.InAnEventArea;

    private static bool HasWon() => LevelDataManager.IsFirstLevelWon;

    private static bool AreBarsOpen() => Find("Btn_Shop").IsPresented;
}
