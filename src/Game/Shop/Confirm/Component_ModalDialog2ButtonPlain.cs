namespace Zuvivi.Shop;

/// <summary>A dialog with a confirm and a cancel button.</summary>
public sealed class Component_ModalDialog2ButtonPlain : Component_ModalDialog1ButtonPlain
{
    private Action? _buttonRedPressedCallback;

    /// <summary>Text of the button that does it; the inherited one is that of the other.</summary>
    [Authored]
    public Label? ButtonActionLabel { get; set; }

    /// <summary>Takes the text's place when there is something over it.</summary>
    [Authored]
    public Label? BodyBottom { get; set; }

    [Authored]
    public SpriteWidget? ShowSprite { get; set; }

    /// <summary>The points that a purchase brings.</summary>
    [Authored]
    public SceneObject? cumulativePaymentIcon { get; set; }

    [Authored]
    public SpriteWidget? btn_Sprite { get; set; }

    /// <summary>The price in gems on the button.</summary>
    [Authored]
    public SpriteWidget? btn_Gem { get; set; }

    [Authored]
    public Label? label_Gem { get; set; }

    public override void InitFromDefinition(ModalDialogDefinition definition)
    {
        base.InitFromDefinition(definition);
        if (definition is not ModalGeneric2ButtonDefinition dialog)
            return;
        Button.SetText(dialog.DeclineButtonLabel);
        _buttonRedPressedCallback = dialog.DeclineCallback;
        HidePaymentMarks();
        ButtonActionLabel.TrySetActive(true);
        ButtonActionLabel.SetText(dialog.ConfirmButtonLabel);
        btn_Gem.TrySetActive(false);
        BodyBottom.SetText(dialog.FocalObjectDefinition is null ? "" : dialog.BodyText);
        if (dialog.FocalObjectDefinition is not null)
            Body.SetText("");
        SetBtnSprite(dialog.btnSpriteName);
        ShowSprite.SetEnable(false);
    }

    [Authored]
    public void RedButtonPressed()
    {
        Hide();
        var declined = _buttonRedPressedCallback;
        _buttonRedPressedCallback = null;
        declined?.Invoke();
    }

    public void SetBtnSprite(string? spriteName)
    {
        if (string.IsNullOrEmpty(spriteName) || !btn_Sprite.Exists())
            return;
        btn_Sprite.SpriteName = spriteName;
        if (btn_Sprite.Get<Button>() is { } button)
            button.NormalSprite = spriteName;
    }

    /// <summary>Shows a picture over the text.</summary>
    public void SetSprite(string? spriteName, Vector2 spriteSize)
    {
        if (string.IsNullOrEmpty(spriteName) || !ShowSprite.Exists())
            return;
        ShowSprite.Enabled = true;
        ShowSprite.SpriteName = spriteName;
        ShowSprite.Size = new Vector2((int)spriteSize.X, (int)spriteSize.Y);
        BodyBottom.SetText(Body.OrNone()?.Text ?? "");
        Body.SetText("");
    }

    /// <summary>Shows the points that a pack brings, and its sale.</summary>
    public void SetPaymentIconState(bool state, PremiumCurrencyPackDefinition? def)
    {
        if (cumulativePaymentIcon.Exists())
        {
            cumulativePaymentIcon.SetActive(def is not null && state && CumulativePaymentManager.Instance.isOpen);
            if (def is not null)
                cumulativePaymentIcon
                    .Find("Label")
                    ?.Get<Label>()
                    .SetText(CumulativePaymentManager.Instance.CalculateScore(def, false).ToThousandthString());
        }
        if (def is null)
            return;
        var sale = BlackFridayManager.Instance;
        string discounted = PremiumCurrencyPackDefinition.ChangeTakeOffPriceBillingID(def, sale.GetTakeOff());
        if (ButtonActionLabel.Exists())
            sale.CreateOriginPriceIcon(
                ButtonActionLabel.Object,
                state && sale.CheckLimitType(def),
                PremiumCurrencyPackDefinition.GetPriceByBillingId(def.BillingID),
                PremiumCurrencyPackDefinition.GetLocalPriceByBillingId(discounted)
            );
        if (btn_Sprite.Exists())
            sale.ShowDiscount(btn_Sprite.Object, state ? def : null, new Vector3(-btn_Sprite.Width / 2 + 30, btn_Sprite.Height * 0.25f, 0));
    }

    /// <summary>Turns the button into one with a price in gems.</summary>
    public void ChangeToGemPay(bool isShow, string text)
    {
        if (!isShow)
            return;
        ButtonActionLabel.TrySetActive(false);
        btn_Gem.TrySetActive(true);
        label_Gem.SetText(text);
    }

    // The panel may have asked about a pack before.
    private void HidePaymentMarks()
    {
        cumulativePaymentIcon.TrySetActive(false);
        if (ButtonActionLabel.Exists())
            BlackFridayManager.Instance.CreateOriginPriceIcon(ButtonActionLabel.Object, false, "", "");
        if (btn_Sprite.Exists())
            BlackFridayManager.Instance.ShowDiscount(btn_Sprite.Object, null, default);
    }
}
