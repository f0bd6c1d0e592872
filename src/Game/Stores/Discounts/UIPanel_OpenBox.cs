namespace Zuvivi.Stores;

/// <summary>Announces that chests are cheaper to open.</summary>
public sealed class UIPanel_OpenBox : OfferPanel
{
    [Authored]
    private Label midText_up { get; set; } = null!;

    [Authored]
    private Label midText_down { get; set; } = null!;

    [Authored]
    private Label discount { get; set; } = null!;

    [Authored]
    private KitButton btn_OK { get; set; } = null!;

    [Authored]
    private TweenRotation tween { get; set; } = null!;

    protected override DateTime? Fill()
    {
        tween.Restart();
        title.Text = LocalizedText.Get("UI/BlackFriday/HalfPriceBox_1");
        midText_up.Text = LocalizedText.Get("UI/BlackFriday/HalfPriceBox_2");
        midText_down.Text = LocalizedText.Get("UI/BlackFriday/HalfPriceBox_3");
        discount.Text = SaleMarks.Percent(OpenBoxManager.GetTakeOff());
        btn_OK.SetText(LocalizedText.Get("Script/RefusePromote_Button_Yes"));
        btn_OK.SetClick(ClickCloseBtnEvent);
        return OpenBoxManager.Instance.Config?.End;
    }
}
