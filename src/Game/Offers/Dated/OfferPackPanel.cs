namespace Zuvivi.Offers;

/// <summary>Base of the panels that sell one pack at a time.</summary>
public abstract class OfferPackPanel : OfferPanel
{
    /// <summary>Cards in the template.</summary>
    public const int MostRewards = 4;

    [Authored]
    protected PackPriceButton btn_Buy { get; set; } = null!;

    [Authored]
    private PackContents cardList { get; set; } = null!;

    public override void InitPanel()
    {
        base.InitPanel();
        btn_Buy.Button.SetClick(ClickBuyButton);
    }

    protected void ShowPack([Names(ContentKind.Term)] string titleTerm, List<GiftReward> rewards, PremiumCurrencyPackDefinition? pack)
    {
        title.Text = LocalizedText.Get(titleTerm);
        cardList.Show(rewards);
        if (pack is null)
            btn_Buy.ShowText("");
        else
            btn_Buy.Show(pack);
    }

    protected abstract void ClickBuyButton();
}
