namespace Zuvivi.Shop;

// The game itself doesn't call these.
public sealed partial class Component_PremiumMenuScrollItem
{
    public void SetPriceAndProductName(string price, string name)
    {
        m_cost.ShowText(price);
        m_productName.Text = PackUtil.OptimizePackName(name);
    }

    public void SetInfo_PermanentCard(PremiumCurrencyPackDefinition? pack, bool loading, bool resetPayInfo)
    {
        (ad, isPermanentCard) = (null, true);
        if (!Take(pack))
            return;
        ShowGoods(PremiumShopSystem.DescribePermanentCard(pack), pack.GiftRewards);
        if (resetPayInfo)
        {
            m_cost.Show(pack);
            m_productName.Text = LocalizedText.Get("SceneUI/PremiumShop/LifetimeCardTitle");
        }
        m_cost.Button.SetInteractable(!loading);
        if (loading || !PremiumShopSystem.Instance.HasPaidPermanentCard(pack.SaveID))
            return;
        ShowFlag(m_soldOut, "UI/Btn/Active");
        ShowClaim(!PremiumShopSystem.Instance.HasCollectedPermanentCardToday(pack.SaveID));
    }

    /// <summary>One gem for a video.</summary>
    public void SetInfoForAD(bool countDown, TimeSpan interval, DateTime lastTime)
    {
        (ad, isPermanentCard) = ((interval, countDown), false);
        Take(new PremiumCurrencyPackDefinition { NumberOfGems = 1, IconTemplate = PremiumCurrencyPackDefinition.GetGemsTemplateName(1) });
        ShowGoods("+1", []);
        m_productName.Text = LocalizedText.Get("Services/Show/Title");
        m_cost.HidePoints();
        m_cost.Button.SetInteractable(!countDown);
        m_cost.Price.Show(
            "icon_video",
            countDown ? UIUtil.GetWaitText(interval - (QVDate.UtcNow - lastTime)) : LocalizedText.Get("GemShop/Watch")
        );
    }
}
