namespace Zuvivi.Offers;

/// <summary>Provides the state of each kind of offer in the gift center, and opens and refreshes its panel.</summary>
public static partial class PackManager
{
    /// <summary>In the order of the tabs.</summary>
    public enum PackKind
    {
        None = 0,
        MysteryBox = 1,
        SuperValue3DayPack = 2,
        ActivityDiamondStore = 3,
        FreeChoiceStore = 4,
        OneLoopPack = 5,
        StarterOneTimePack = 6,
        DailyLimitPack = 7,
        ThemePack = 8,
    }

    /// <summary>Whether the HUD shows the gift button.</summary>
    public static bool GetGiftCenterState =>
        GetPageActive(PackKind.SuperValue3DayPack)
        || GetPageActive(PackKind.MysteryBox)
        || GetPageActive(PackKind.ActivityDiamondStore)
        || GetPageActive(PackKind.FreeChoiceStore);

    public static bool GetGiftCenterPipState =>
        GetGiftCenterLeftBtnPipState(PackKind.ActivityDiamondStore) || GetGiftCenterLeftBtnPipState(PackKind.SuperValue3DayPack);

    /// <summary>The panel while it is on the stack.</summary>
    private static UIPanel_GiftCenter? giftCenter => UIManager.GetUIByTemplateName(UIPanel_GiftCenter.Panel) as UIPanel_GiftCenter;

    /// <summary>The remote packs never have a tab.</summary>
    public static bool GetPageActive(PackKind kind) =>
        kind switch
        {
            PackKind.MysteryBox => MysteryBoxMgr.Instance.IsValid(),
            PackKind.SuperValue3DayPack => SuperValue3DayPackManager.Instance.ShowOrHideBtn(),
            PackKind.ActivityDiamondStore => ActivityDiamondStoreMgr.Instance.CheckActivityIsOpen(),
            PackKind.FreeChoiceStore => FreeChoiceStoreMgr.Instance.CheckActivityIsOpen(),
            _ => false,
        };

    /// <summary>Moves the offers on to their present period.</summary>
    public static void BringUpToDate()
    {
        SuperValue3DayPackManager.Instance.BringUpToDate();
        ActivityDiamondStoreMgr.Instance.BringUpToDate();
        FreeChoiceStoreMgr.Instance.BringUpToDate();
    }

    public static string GetPackName(PackKind kind) =>
        LocalizedText.Get(
            kind switch
            {
                PackKind.MysteryBox => "Script/MysteryBox",
                PackKind.SuperValue3DayPack => "Script/3DaysPack",
                PackKind.ActivityDiamondStore => "Script/ActivityDiamondStore_name",
                PackKind.FreeChoiceStore => "Script/FreeChoiceStore_name",
                PackKind.OneLoopPack => "Script/LimitedPack",
                PackKind.StarterOneTimePack => "Script/LimitedTimePack",
                PackKind.DailyLimitPack => "Script/DailyPackage",
                PackKind.ThemePack => "Script/MonthThemePack",
                _ => "Dialogs/DailyPack_MysteryOffer_Title",
            }
        );

    public static bool GetGiftCenterLeftBtnPipState(PackKind kind) =>
        kind switch
        {
            PackKind.SuperValue3DayPack => SuperValue3DayPackManager.Instance.IsCanGetRewardNow(),
            PackKind.ActivityDiamondStore => ActivityDiamondStoreMgr.Instance.HasFree(),
            _ => false,
        };

    public static void OpenGiftCenter(PackKind kind)
    {
        if (giftCenter is { } open)
            UIManager.Instance?.OpenUIPanel(open);
        else
            UIManager.Instance?.OpenUIPanel(UIPanel_GiftCenter.Panel);
        giftCenter?.ShowSpPanel(kind);
    }

    /// <summary>A store is open, and has something left to sell.</summary>
    public static bool IsStoreDue(PackKind kind) =>
        Billing.MayOffer() && GetPageActive(kind) && (kind != PackKind.FreeChoiceStore || FreeChoiceStoreMgr.Instance.HasLeft);

    /// <summary>Opens a store's tab by itself.</summary>
    public static void AutoShowGiftCenter(PackKind kind)
    {
        if (giftCenter is null)
            UIManager.Instance?.OpenUIPanel(UIPanel_GiftCenter.Panel, UILayer.Normal, ShowUIType.AddLast);
        giftCenter?.ShowSpPanel(kind);
    }

    /// <summary>Builds the tabs and the page again. A hidden panel does so itself when it shows again.</summary>
    public static void RefreshGiftCenter()
    {
        if (giftCenter is { Object.ActiveInHierarchy: true } panel)
            panel.CallBackRefreshPanel();
    }

    public static void RefreshLeftBtn() => giftCenter?.RefreshBtn();
}
