namespace Zuvivi.Shop;

/// <summary>A card of the gem shop: it shows a pack, and a click buys it.</summary>
public sealed partial class Component_PremiumMenuScrollItem : Component
{
    private const string AdKey = "ADKey_DailyPackAD";
    private const float RefillDelay = 0.2f;

    private bool isPermanentCard;
    private (TimeSpan Interval, bool CountsDown)? ad;

    public PremiumCurrencyPackDefinition? Pack { get; private set; }

    [Authored]
    private SpriteWidget bg { get; set; } = null!;

    [Authored]
    private KitIcon m_mainIcon { get; set; } = null!;

    [Authored]
    private Label m_premiumCurrencyAmount { get; set; } = null!;

    [Authored]
    private Label m_productName { get; set; } = null!;

    [Authored]
    private PackPriceButton m_cost { get; set; } = null!;

    [Authored]
    private Label m_soldOut { get; set; } = null!;

    [Authored]
    private Label m_sizzleLabel { get; set; } = null!;

    [Authored]
    private Label lbl_doubleTip { get; set; } = null!;

    [Authored]
    private SceneObject CheckSprite { get; set; } = null!;

    [Authored]
    private string usualGround { get; set; } = "";

    /// <summary>The cards of gem piles have none.</summary>
    [Authored(Optional = true)]
    private PackContents? slots { get; set; }

    private static bool HasGemCard => PaymentCardListMgr.Instance.PaymentCardIsBuy(PaymentCardListMgr.PaymentCardType.GemMonthly);

    private SceneObject GemBlock => m_premiumCurrencyAmount.Object.Parent!;

    public void SetInfo(PremiumCurrencyPackDefinition? pack, bool resetPayInfo)
    {
        (ad, isPermanentCard) = (null, false);
        if (!Take(pack))
            return;
        string gems = pack.NumberOfGems.ToThousandthString();
        ShowGoods(pack.Tags is ["monthcard", ..] ? $"30 {LocalizedText.Get("Script/Days").Trim()} x {gems}" : "+" + gems, pack.Contents);
        ShowFlag(lbl_doubleTip, pack.isDoubleReward ? "GemShop/Double" : "");
        if (resetPayInfo)
        {
            m_cost.Show(pack);
            m_productName.Text = PackUtil.OptimizePackName(UIUtil.GetBillingIdGoogleTitle(pack));
        }
        SetBlackFridayInfo();
        SetSoldOutAndSpecialStateIfApplicable();
    }

    public void SetSoldOutAndSpecialStateIfApplicable()
    {
        if (Pack is not { } pack)
            return;
        bool isBought = pack.IsSoldOutToday || pack.IsSubscription && DailyPass.IsDailyPassActive();
        ShowFlag(m_sizzleLabel, isBought ? "" : pack.SizzleTextLocKey);
        bool isRunning = pack.IsSubscription && HasGemCard;
        bool isSoldOut = !pack.IsSubscription && isBought;
        ShowFlag(
            m_soldOut,
            isRunning ? "UI/Btn/Active"
                : isSoldOut ? "Misc/SOLDOUTToday"
                : ""
        );
        m_cost.Button.SetInteractable(!isSoldOut);
        if (isRunning || isSoldOut)
            m_cost.HidePoints();
        if (isRunning)
            RefreshMonthlyBtn();
    }

    public void RefreshMonthlyBtn() => ShowClaim(PaymentCardListMgr.Instance.CanShowPip(PaymentCardListMgr.PaymentCardType.GemMonthly));

    [Authored]
    public void Event_Pressed()
    {
        if (!Billing.Ready || Pack is not { } pack)
            return;
        if (ad is { } video)
        {
            if (!video.CountsDown && AdManager.JustifyCanWatchADNow(AdKey, video.Interval))
                UIManager.Show(
                    new UIPanelData_AD(
                        m_productName.Text,
                        LocalizedText.Get("GemShop/GemForShow"),
                        AdManager.ADTag.DailyPackAD,
                        useIntervel: true,
                        AdKey,
                        GiveAdGem
                    ),
                    UILayer.PopupNear
                );
        }
        else if (!isPermanentCard)
        {
            Buy(pack);
        }
        else if (PremiumShopSystem.Instance.HasPaidPermanentCard(pack.SaveID))
        {
            PaymentCardListMgr.Instance.OpenPanel();
        }
        else if (PremiumShopSystem.Instance.IsPermanentCardDataReady)
        {
            Billing.TryMakePurchase(pack);
        }
    }

    private static void GiveAdGem()
    {
        Currencies.UpdateCurrencyAmount(CurrencyID.Premium, 1, "DailyPackAD");
        EffectManager.CreateMainFaceFlyingEffect(CurrencyID.Premium);
        PremiumShopSystem.Instance.ShowPanel(ShowUIType.RefreshSame);
    }

    private static void ShowFlag(Label label, string term)
    {
        label.Text = term.Length > 0 ? LocalizedText.Get(term) : "";
        label.Object.Parent!.SetActive(term.Length > 0);
    }

    private void Buy(PremiumCurrencyPackDefinition pack)
    {
        if (!pack.IsSubscription && pack.IsSoldOutToday)
            return;
        Billing.Funnel(TQConsts.STORE_TYPE__IAP, TQConsts.STORE_FUNNEL_EVENT_TYPE__ITEM_CLICKED, pack, Billing.FunnelScreen);
        if (!pack.IsSubscription)
        {
            // The store asks first, so the card is filled anew at the delivery too.
            Billing.TryMakePurchase(pack, _ => Refill());
            DelayInvoke.DelayDo(Refill, RefillDelay);
        }
        else if (Game.InLevelOrHome && HasGemCard)
        {
            PaymentCardListMgr.Instance.OpenPanel();
        }
        else if (Game.InLevelOrHome)
        {
            PaymentCardListMgr.Instance.BuyCard(PaymentCardListMgr.PaymentCardType.GemMonthly);
        }

        void Refill()
        {
            if (this.Exists() && Object.ActiveInHierarchy && Pack == pack)
                SetInfo(pack, true);
        }
    }

    // Cards are pooled: this clears what the last pack left on it.
    private bool Take([System.Diagnostics.CodeAnalysis.NotNullWhen(true)] PremiumCurrencyPackDefinition? pack)
    {
        if (pack is null)
        {
            Session.Log.Error("PremiumCurrencyPackDefinition is null");
            return false;
        }
        Pack = pack;
        foreach (var flag in (ReadOnlySpan<Label>)[lbl_doubleTip, m_sizzleLabel, m_soldOut])
            ShowFlag(flag, "");
        CheckSprite.SetActive(false);
        m_cost.Object.SetActive(true);
        m_cost.Button.SetClick(Event_Pressed);
        if (pack.IconTemplate is { } icon && m_mainIcon.Item?.GetTemplateName != icon)
            m_mainIcon.ShowReward(icon);
        return true;
    }

    private void ShowGoods(string gemText, List<GiftReward> items)
    {
        bool hasGems = Pack!.NumberOfGems > 0;
        m_premiumCurrencyAmount.Text = gemText;
        GemBlock.SetActive(hasGems);
        if (slots is null)
            return;
        int filled = slots.Show(items);
        slots.Object.LocalScale = new Vector3(filled > 2 ? 1.05f : 1.28f);
        GemBlock.LocalPosition = new Vector3(-6, filled > 0 ? 8 : -100, 0);
        Vector2[] places = filled switch
        {
            1 => [new(0, 50)],
            2 => [new(-80, 50), new(80, 50)],
            3 => [new(-80, 110), new(80, 110), new(0, -10)],
            _ => [new(-75, 110), new(75, 110), new(-75, -10), new(75, -10)],
        };
        for (int i = 0; i < filled; i++)
            slots.Object.Children[i].LocalPosition = new Vector3(places[i].X, places[i].Y - (hasGems ? 50 : 0), 0);
    }

    private void ShowClaim(bool canClaim)
    {
        m_cost.HidePoints();
        m_cost.Price.Show("icon_gem", LocalizedText.Get("Dialogs/Messaging_Claim"));
        m_cost.Object.SetActive(canClaim);
        CheckSprite.SetActive(!canClaim);
    }

    private void SetBlackFridayInfo()
    {
        bool isSale = BlackFridayManager.Instance is { IsBFOpen: true, ShowIconType: "BF" };
        bg.SpriteName = isSale ? "kit_card_rose" : usualGround;
        m_cost.Button.SetColor(isSale ? KitButtonColor.Red : KitButtonColor.Blue);
    }
}
