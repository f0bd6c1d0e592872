namespace Zuvivi.Shop;

/// <summary>A card that sells a pack and shows its first reward. No shop shows it.</summary>
public sealed class UI_CompetitionShop_PayCard : UIBase
{
    [Authored]
    private KitCard card { get; set; } = null!;

    [Authored]
    private KitCell reward { get; set; } = null!;

    public void SetPayCard(PremiumCurrencyPackDefinition? pack, Action onPay)
    {
        Object.SetActive(pack is not null);
        if (pack is null)
            return;
        card.SetSale("");
        card.Icon.ShowReward("PremiumPack_Large");
        reward.Object.SetActive(pack.GiftRewards.Count > 0);
        if (pack.GiftRewards is [{ name: { } name, num: var num }, ..])
            reward.Show(name, num);
        // The store answers at once, so there is no price to listen for.
        card.SetTexts(
            UIUtil.GetBillingTitle(pack) is { Length: > 0 } title ? title : LocalizedText.Get("Dialogs/DailyPack_MysteryOffer_Title")
        );
        card.Price.Show(KitPrice.VoucherIcon, UIUtil.GetBillingIdPrice(pack) ?? "");
        card.Price.Button.SetClick(onPay);
    }
}
