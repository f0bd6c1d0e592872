namespace Zuvivi.Shop;

/// <summary>Offers one premium land, for vouchers or for gems, once the camp has the power for it.</summary>
public sealed class Component_PremiumLand : PopupUIBase, IModalDialog
{
    /// <summary>The number of cells of each land.</summary>
    private static readonly int[] cells = [33, 17, 33, 15, 10];

    private int land;

    [Authored]
    private KitWindow window { get; set; } = null!;

    [Authored]
    private PackPriceButton PurchaseButton { get; set; } = null!;

    [Authored]
    private Label PremiumLandDescription { get; set; } = null!;

    [Authored]
    private KitBar power { get; set; } = null!;

    /// <summary>Has one picture for each land as its children.</summary>
    [Authored]
    private SceneObject LandPreview { get; set; } = null!;

    /// <summary>0 for a land that costs vouchers.</summary>
    private int GemPrice =>
        land == PremiumLandManager.GemLand
        && RemoteConfig.Instance.PremiumLand4Info is var info
        && ServerUtils.GetString(info, "type") == "gems"
            ? Math.Max(ServerUtils.GetInt(info, "value"), 0)
            : 0;

    public override void InitPanel()
    {
        base.InitPanel();
        SetUIInfo(UIPriority.Unique, UITweenSpeed.Slow);
        _bgMaskBtn.OnClick(ClickCloseBtnEvent);
        PurchaseButton.Button.SetClick(Event_PurchaseButtonPressed);
    }

    public void InitFromDefinition(ModalDialogDefinition definition)
    {
        if (definition is UIPanelData_PremiumLand data)
            ShowForPremiumLandId(data.premiumLandId, data.isGoalComplete);
        else
            ClickCloseBtnEvent();
    }

    public void Event_PurchaseButtonPressed()
    {
        if (PremiumLandManager.DidPurchasePremiumLand(land))
            return;
        if (GemPrice > 0)
        {
            BuyWithGems(GemPrice);
        }
        else if (!Game.CanMakePurchase)
        {
            Game.ShowDisabledMakePurchasePrompt();
        }
        else if (Billing.Ready)
        {
            ClickCloseBtnEvent();
            Billing.TryMakePurchase(PremiumLandManager.GetPremiumLandDefinition(land));
        }
    }

    private void BuyWithGems(int price)
    {
        if (!Currencies.CanAfford(CurrencyID.Premium, price))
        {
            QVAnalyticsHelper.TrackSimpleEvent(PremiumLandManager.GetPremiumLandSaveId(land)!, "buy_fail_NoEnoughGems");
            Currencies.ShowNotEnoughPremiumCurrency();
            return;
        }
        using var save = QVSaveLoad.Together();
        Currencies.Charge(CurrencyID.Premium, price, "premiumLand4");
        PremiumLandManager.TryConfirmPurchasePremiumLand(land);
        UIManager.Instance?.CloseAllUI(true);
    }

    private void ShowForPremiumLandId(string premiumLandId, bool isGoalComplete)
    {
        var type = PremiumLandManager.GetPremiumLandTypeById(premiumLandId);
        land = (int)type;
        QVAnalyticsHelper.TrackPremiumLandInfo1(type.ToString(), "open");
        if (GemPrice > 0)
        {
            PurchaseButton.HidePoints();
            // A locked land's price isn't red: gems aren't what is missing yet.
            PurchaseButton.Price.Show(
                KitPrice.PictureOf(CurrencyID.Premium),
                GemPrice.ToThousandthString(),
                tooDear: isGoalComplete && !Currencies.CanAfford(CurrencyID.Premium, GemPrice)
            );
        }
        else if (PremiumLandManager.GetPremiumLandDefinition(land) is { } pack)
        {
            PurchaseButton.Show(pack);
        }
        else
        {
            Session.Log.Error(land == 0 ? "Premium land Id unknown: " + premiumLandId : $"premium Land {land} Definition is null");
            return;
        }
        window.SetTitle(LocalizedText.Get("Land/Title"));
        foreach (var (i, picture) in LandPreview.Children.Index())
            picture.SetActive(i + 1 == land);
        PurchaseButton.Button.SetInteractable(isGoalComplete);
        PremiumLandDescription.Text = (
            isGoalComplete ? LocalizedText.PremiumLand_Description : LocalizedText.PremiumLand_Description_Locked
        ).Replace("{0}", cells[land - 1].ToThousandthString(), StringComparison.Ordinal);
        var goal = isGoalComplete ? null : GoalManager.GetPremiumLandGoal(land);
        power.Object.SetActive(goal is not null);
        if (goal is not null)
            power.Show(goal.TimesDoneSoFar, goal.TimesToComplete);
    }
}
