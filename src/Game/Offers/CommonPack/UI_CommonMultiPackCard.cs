/*
 * Draws one offer and starts its purchase. SetInfo works out from the pack's limit and the offer's
 * BuyTimes whether it is still for sale; after a purchase OnBought raises that count and calls
 * SetInfo again. The count lives in the offer, not in the card, so it holds even when another card
 * shows the offer later.
 */
namespace Zuvivi.Offers;

/// <summary>A card of the panel of several packs: name, gems, what is left of its limit, and the price.</summary>
public abstract class UI_CommonMultiPackCard : Component
{
    /// <summary>
    /// Lets OnBought find the card that shows an offer by now.
    /// </summary>
    private UIPanel_CommonMultiPackData.SinglePack? shown;

    [Authored]
    protected Label header { get; set; } = null!;

    [Authored]
    protected Label gemsLabel { get; set; } = null!;

    [Authored]
    protected Label limitLabel { get; set; } = null!;

    [Authored]
    protected PackPriceButton mainBtn { get; set; } = null!;

    public virtual void SetInfo(UIPanel_CommonMultiPackData.SinglePack offer)
    {
        shown = offer;
        var pack = offer.Pack;
        bool isLimited = pack.PackLimit > 0;
        // A limit of 0 or less means no limit. With a limit of 3, one purchase leaves 2 of 3 on
        // the label; the third empties the label and locks the button.
        bool isSoldOut = isLimited && offer.BuyTimes >= pack.PackLimit;
        header.Text = LocalizedText.Get(pack.PackTitle);
        gemsLabel.Text = NumberText.Of($"+{pack.NumberOfGems}");
        // Hides the label's parent, so whatever surrounds the number goes with it.
        gemsLabel.Object.Parent!.SetActive(pack.NumberOfGems > 0);
        limitLabel.Text =
            isLimited && !isSoldOut
                ? string.Format(
                    null,
                    LanguageConsts.Direct.Quota_0,
                    (pack.PackLimit - offer.BuyTimes).ToThousandthString(),
                    pack.PackLimit.ToThousandthString()
                )
                : "";
        mainBtn.Button.SetInteractable(!isSoldOut);
        // The handler keeps the offer of this call. Reading the field instead could credit the
        // purchase to whichever offer the card shows when it completes.
        mainBtn.Button.SetClick(() => Billing.TryMakePurchase(pack, _ => OnBought(offer)));
        if (isSoldOut)
            mainBtn.ShowText(LanguageConsts.Direct.SellOut);
        else
            mainBtn.Show(pack);
    }

    private void OnBought(UIPanel_CommonMultiPackData.SinglePack offer)
    {
        // Runs before the check, so an offer without AutoRefresh is told of the purchase too, but
        // then has to update count and card itself.
        offer.OnPaySuccess?.Invoke();
        if (!offer.AutoRefresh)
            return;
        offer.BuyTimes++;
        // The store's question hides the panel, whose cards then come from the pool in any order.
        var cards = UIManager.GetUIByTemplateName(UIPanel_CommonMultiPack.Panel)?.Object.GetAllBelow<UI_CommonMultiPackCard>() ?? [];
        // Compares by reference, so two offers of the same pack stay apart. If no card shows the
        // offer, the raised count is kept for the next SetInfo.
        cards.FirstOrDefault(card => card.shown == offer)?.SetInfo(offer);
    }
}
