namespace Zuvivi.Scenes;

/// <summary>The dialogs behind the bars, those before a video, and the small ones that features share.</summary>
internal static class DialogScenes
{
    private static string EnergyTitle => LocalizedText.Get("Script/RV_Chalice_GetDialog_Header");

    private static string EnergyBody => LocalizedText.Get("SceneUI/AD/AddEnergy/Desc");

    [Scene("coin-info")]
    public static void Coins() => UIManager.Instance?.OpenUIPanel("UIPanel_CoinInfo");

    [Scene("brick-info")]
    public static void Bricks() => UIManager.Instance?.OpenUIPanel("UIPanel_StoneInfo");

    [Scene("energy-info")]
    public static void Energy()
    {
        Currencies.SetCurrencyAmount(CurrencyID.Energy, 3, false, "scene");
        UIManager.Instance?.OpenUIPanel("UIPanel_EnergyInfo");
    }

    [Scene("video-confirm", Backdrop.Garden)]
    public static void Video() => UIManager.Show(new UIPanelData_AD(EnergyTitle, EnergyBody, AdManager.ADTag.Energy, null));

    [Scene("video-countdown", Backdrop.Garden)]
    public static void VideoCountdown() => UIManager.Show(ModalDialogDefinition.Presets.AutoToAdDialog(
        LocalizedText.Dialog_AutoToAd_Title, LocalizedText.Dialog_AutoToAd_Body, 9, Currencies.Event_WaitDelayTimeToAd, null,
        AdManager.ADTag.Default, false, "", false, TimeSpan.Zero, ADRewardType.Energy));

    [Scene("confirm-price", Backdrop.Garden)]
    public static void Price() => UIUtil.OpenConfirmPurchasePanel(new GenericConfirmPuchaseData
    {
        header = LocalizedText.Get("Script/UnlockAsk"),
        body = LocalizedText.Get("Script/RV_Chest_GetDialog_Body"),
        iconName = "Treasure_Chest",
        currencySpriteName = "Gem",
        currencyCost = 25,
        canWatchAD = true,
    });

    [Scene("reward-cards", Backdrop.Garden)]
    public static void Cards() => UIUtil.ShowMultiObjPanel(new DialogWithMultiObjData
    {
        header = LocalizedText.Get("Script/Button_Awesome"),
        objsName = ["Fruit_Plum", "Treasure_Chest", "Fruit_Pear"],
        objsAmount = [2, 1, 5],
        mainBtnLabel = LocalizedText.Button_Okay,
    });

    [Scene("small-window", Backdrop.Garden)]
    public static void SmallWindow()
    {
        var window = (UIPanel_SubWindow_Small)UIManager.Instance!.OpenUIPanel("UIPanel_SubWindow_Small")!;
        (window.titleLabel.Text, window.describeLabel.Text, window.countLabel.Text) = (LocalizedText.Dialog_RefillChalices_Title, LocalizedText.Dialog_RefillChalices_Body, "12");
        window.SetCallBack(window.HideUIPanel, window.HideUIPanel);
    }

    [Scene("home-occupants")]
    public static void Occupants() => ((UIPanel_MonsterHome)UIManager.Instance!.OpenUIPanel("UIPanel_MonsterHome")!).monsterHome = Component_MonsterHome.GetAllMonsterHomes()?.FirstOrDefault();
}
