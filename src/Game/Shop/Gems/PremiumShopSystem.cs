namespace Zuvivi.Shop;

/// <summary>Opens the gem shop and sorts the catalog into its four areas.</summary>
public sealed partial class PremiumShopSystem : SingletonClass<PremiumShopSystem>
{
    private string currentOpenSourceLinker = "";

    public List<PremiumCurrencyPackDefinition> dailyCardDefList { get; private set; } = [];

    public List<PremiumCurrencyPackDefinition> monthlyCardDefList { get; private set; } = [];

    public List<PremiumCurrencyPackDefinition> packCardDefList { get; private set; } = [];

    public List<PremiumCurrencyPackDefinition> diamondCardDefList { get; private set; } = [];

    /// <summary>Purchases delivered since the shop was opened.</summary>
    public int openShopPayTimes { get; private set; }

    public static void ShowBillingNotReady(ShowUIType showUIType) =>
        UIManager.Show(
            ModalGeneric1ButtonDefinition.Presets.Simple1Button(
                LocalizedText.Dialog_Purchase_Fail_Title,
                LocalizedText.Dialog_Purchase_Fail_Body
            ),
            showUIType
        );

    public void ShowPanel(ShowUIType showUIType) => ShowPanel(false, "default", showUIType);

    public void ShowPanel(bool centerOnFirstDoubleReward, string source, ShowUIType showUIType)
    {
        if (!Game.CanMakePurchase)
        {
            UIManager.Show(
                ModalGeneric1ButtonDefinition.Presets.Simple1Button(
                    LocalizedText.Dialog_PurchaseFail_NoPurchaseMode_Title,
                    LocalizedText.Dialog_PurchaseFail_NoPurchaseMode_Body
                )
            );
        }
        else if (!Billing.Ready)
        {
            ShowBillingNotReady(ShowUIType.AddFirst);
        }
        else
        {
            UIManager.Show(new UIPanelData_PremiumShop(centerOnFirstDoubleReward), UILayer.Normal, showUIType);
            // Afterwards, since refreshing an open shop removes it first.
            (currentOpenSourceLinker, openShopPayTimes) = (source, 0);
        }
    }

    public void OnPaySuccessBilling(string billingId) => openShopPayTimes++;

    public void RemovePremiumShopPanel()
    {
        if (currentOpenSourceLinker == "Currencies" && openShopPayTimes < 1)
            QVAnalyticsHelper.ia_analysis_action("ia_no_premium_lookshop");
        (currentOpenSourceLinker, openShopPayTimes) = ("", 0);
    }

    public void RefreshPremiumCurrencyPack()
    {
        // The sort is stable, so that equal packs keep the catalog's order.
        var packs = PremiumCurrencyPackDefinition
            .DefinitionMap.Values.Where(pack => pack.Tags.Count > 0)
            .OrderByDescending(pack => pack.IsSubscription)
            .ThenByDescending(pack => pack.Cost)
            .ThenBy(pack => pack.LimitToOneTimeOneDay)
            .ToList();
        dailyCardDefList = packs.FindAll(pack => pack.Tags[0] == "exchage");
        monthlyCardDefList = packs.FindAll(pack => pack.Tags[0] == "monthcard");
        packCardDefList = packs.FindAll(pack => pack.Tags[0] is "b" or "c" && !pack.IsSoldOutToday);
        diamondCardDefList = packs.FindAll(pack => pack.Tags[0] == "a");
    }
}
