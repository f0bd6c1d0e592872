/*
 * Names term keys as constants, so that code can pass a term on and leave the lookup to the place
 * that shows it. A constant holds the key and not a text: put on the screen without a lookup, it
 * would read "UI/Btn/OK". Localization.Translate, for one, tries the current language, then
 * English, and gives null when neither has the key, so a value may change only together with the
 * term in the tables. The nested Direct class does the lookup itself and returns texts.
 */
namespace Zuvivi.Content;

/// <summary>Keys of terms that are passed on to text components or looked up where they are shown.</summary>
public static class LanguageConsts
{
    /// <summary>
    /// Here the name is the key with each slash turned into an underscore. That can't be reversed
    /// by rule, since some keys have underscores of their own, so take the key from the value and
    /// not from the name.
    /// </summary>
    public const string UI_Btn_BuyGem = "UI/Btn/BuyGem";
    public const string UI_Btn_Active = "UI/Btn/Active";
    public const string UI_Btn_InActive = "UI/Btn/InActive";
    public const string UI_Time_Day = "UI/Time/Day";
    public const string UI_Time_Hour = "UI/Time/Hour";
    public const string UI_Time_Minute = "UI/Time/Minute";
    public const string UI_Time_Second = "UI/Time/Second";
    /// <summary>
    /// This key is also the beginning of the next one, "UI/Btn/OK2". A search by beginning, as
    /// Localization.Elsewhere does, finds both.
    /// </summary>
    public const string UI_Btn_OK = "UI/Btn/OK";
    public const string UI_Btn_OK2 = "UI/Btn/OK2";
    public const string UI_Btn_Free = "UI/Btn/Free";
    public const string UI_Main_Energy = "UI/Main/Energy";
    public const string UI_Main_CoinGetWay1 = "UI/Main/CoinGetWay1";
    public const string UI_Main_CoinGetWay2 = "UI/Main/CoinGetWay2";
    public const string UI_Main_CoinGetWay3 = "UI/Main/CoinGetWay3";
    public const string UI_Main_CoinSpendWay1 = "UI/Main/CoinSpendWay1";
    public const string UI_Main_CoinSpendWay2 = "UI/Main/CoinSpendWay2";
    public const string UI_Main_StoneGetWay1 = "UI/Main/StoneGetWay1";
    public const string UI_Main_StoneGetWay2 = "UI/Main/StoneGetWay2";
    public const string UI_Main_StoneGetWay3 = "UI/Main/StoneGetWay3";
    public const string UI_Main_StoneSpendWay1 = "UI/Main/StoneSpendWay1";
    public const string UI_Main_StoneSpendWay2 = "UI/Main/StoneSpendWay2";
    public const string SceneUI_ZuviviBookUI_GetWay = "SceneUI/ZuviviBookUI/GetWay";
    public const string SceneUI_ZuviviBookUI_GetWayByEvent = "SceneUI/ZuviviBookUI/GetWayByEvent";
    public const string SceneUI_ZuviviBookUI_GetWayByLevel = "SceneUI/ZuviviBookUI/GetWayByLevel";
    public const string SceneUI_PremiumShop_MonthlyCardTitle = "SceneUI/PremiumShop/MonthlyCardTitle";
    public const string SceneUI_PremiumShop_PackCardTitle = "SceneUI/PremiumShop/PackCardTitle";
    public const string ScreenUI_Setting_ON = "ScreenUI/Setting/ON";
    public const string ScreenUI_Setting_OFF = "ScreenUI/Setting/OFF";
    /// <summary>
    /// Only the first two underscores of the name stand for slashes; the one after MergePreference
    /// belongs to the key.
    /// </summary>
    public const string ScreenUI_Setting_MergePreference_RequireOverlapDesc = "ScreenUI/Setting/MergePreference_RequireOverlapDesc";
    public const string ScreenUI_Setting_MergePreference_AllowChainReactionDesc = "ScreenUI/Setting/MergePreference_AllowChainReactionDesc";
    public const string ScreenUI_ChestRoot_GetNow = "ScreenUI/ChestRoot/GetNow";
    public const string ScreenUI_ChestRoot_FindOtherChest = "ScreenUI/ChestRoot/FindOtherChest";
    public const string SceneUI_AD_AddTime_Desc = "SceneUI/AD/AddTime/Desc";
    public const string SceneUI_AD_AddEnergy_Desc = "SceneUI/AD/AddEnergy/Desc";
    public const string SceneUI_AD_AwakeElf_Desc = "SceneUI/AD/AwakeElf/Desc";
    public const string SceneUI_ToLevelWin_Title = "SceneUI/ToLevelWin/Title";
    public const string UI_Main_LuckySpin = "UI/Main/LuckySpin";
    public const string UI_Btn_Continue = "UI/Btn/Continue";
    public const string UI_Challenge_ElfPower = "UI/Challenge/ElfPower";
    public const string SceneUI_ElvesBook_Title = "SceneUI/ElvesBook/Title";
    public const string SceneUI_ElvesBook_Merge = "SceneUI/ElvesBook/Merge";
    public const string UI_Main_DailyTrade_Collect = "UI/Main/DailyTrade/Collect";
    public const string SceneUI_GoalProgress_Progress = "SceneUI/GoalProgress/Progress";
    public const string SceneUI_GoalProgress_Completed = "SceneUI/GoalProgress/Completed";
    public const string UI_Goal_New = "UI/Goal/New";
    public const string OtherSystem_BattlePass_Season = "OtherSystem/BattlePass/Season";
    public const string OtherSystem_BattlePass_SubPanelTitle = "OtherSystem/BattlePass/SubPanelTitle";
    public const string SceneUI_PremiumShop_DailyCardTitle = "SceneUI/PremiumShop/DailyCardTitle";
    /// <summary>
    /// The key has a single slash, after Dialogs; the other underscores are its own.
    /// </summary>
    public const string Dialogs_Shop_Label_New = "Dialogs/Shop_Label_New";
    public const string BabyTask_Quest = "BabyTask/Quest";
    public const string BabyTask_CompleteTask = "BabyTask/CompleteTask";
    public const string UI_BuffTitle = "UI/BuffTitle";
    public const string Dialogs_CloudSave_Name_Header = "Dialogs/CloudSave_Name_Header";
    public const string Dialogs_CloudSave_Upload_SelectSuccess = "Dialogs/CloudSave_Upload_SelectSuccess";
    public const string Dialogs_CloudSave_Upload_SaveSuccess = "Dialogs/CloudSave_Upload_SaveSuccess";
    public const string Dialogs_CloudSave_Upload_Fail = "Dialogs/CloudSave_Upload_Fail";
    public const string Script_Tips_MermaidStatue = "Script/Tips_MermaidStatue";
    public const string Script_Tips1 = "Script/Tips1";

    /// <summary>
    /// From here on many names tell where or for what a term is used and differ from its key, so a
    /// search for the name won't lead to the line in the tables.
    /// </summary>
    public const string CampDefaultNameKey = "UI/Main/GardenName";
    public const string DailyPassClaimed = "Dialogs/DailyPassClaimed";
    public const string Receive_Reward_One = "SceneUI/Receive_Reward";
    /// <summary>
    /// The three SpecialOffer names borrow the ProgressionDupe terms, so a new wording there also
    /// changes what is shown through these.
    /// </summary>
    public const string SceneUI_SpecialOffer_Disappear = "Dialogs/ProgressionDupe_TimerLabel";
    public const string SceneUI_SpecialOffer_GetNow = "Dialogs/ProgressionDupe_BuyLabel";
    public const string SceneUI_SpecialOffer_Title = "Dialogs/ProgressionDupe_Title";
    /// <summary>
    /// The three UpgradeTemple names draw on two groups of keys, Script for this one and Dialogs
    /// for the next two.
    /// </summary>
    public const string SceneUI_UpgradeTemple_Bouns = "Script/Bonus";
    public const string SceneUI_UpgradeTemple_Desc = "Dialogs/Upgrade_Zen_Temple_Question";
    public const string SceneUI_UpgradeTemple_Title = "Dialogs/Upgrade";
    public const string Task_Result_Already_Pay = "TaskResult/AlreadyPay";
    public const string Task_Result_Data_Error = "TaskResult/DataError";
    public const string Task_Result_Less_Gold = "TaskResult/LessGold";
    /// <summary>
    /// Name and key are spelled differently: the key says "Received". Direct.Claimed looks up the
    /// same term, so both change with it.
    /// </summary>
    public const string Task_Result_Recived = "TaskResult/Received";
    public const string Task_Result_UnPay_BattlePass = "TaskResult/UnPayBattlePass";
    public const string WorldUI_ConfirmTap_Desc = "Dialogs/TapConfirm_Label";

    /// <summary>A few terms as texts.</summary>
    public static class Direct
    {
        /// <summary>
        /// These are properties and not stored strings, so each read asks LocalizedText again. Kept
        /// in a static field, the text would stay in the language of the first read.
        /// </summary>
        public static string SellOut => LocalizedText.Get("Script/ActivityDiamondStore_4");
        public static string Go => LocalizedText.Get("Script/go");
        public static string DrawSuccess => LocalizedText.Get("Script/MysteryBoxDesc5");
        public static string ClickToCheck => LocalizedText.Get("Script/MysteryBoxDesc6");
        /// <summary>
        /// Passes the key alone and no number, so a value that the text leaves room for must be put
        /// in by the caller.
        /// </summary>
        public static string Quota_0 => LocalizedText.Get("Script/PurchaseLimit");
        public static string Next => LocalizedText.Get("Script/packchoose3");
        /// <summary>
        /// Shares its term with Task_Result_Recived above, which holds the key where this gives the
        /// text.
        /// </summary>
        public static string Claimed => LocalizedText.Get("TaskResult/Received");
    }
}
