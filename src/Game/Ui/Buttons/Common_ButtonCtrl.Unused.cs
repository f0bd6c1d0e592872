namespace Zuvivi.Ui;

// The game itself doesn't call these.
public sealed partial class Common_ButtonCtrl
{
    /// <param name="strOrigin">The price before the sale.</param>
    public void SetInfoWithOrigin(string btnStr, string strOrigin, Action? btnAction, bool canOffer = true)
    {
        if (!btn_withOrigin.Exists())
        {
            SetInfo(ColorType.blue, false, btnStr, btnAction);
            return;
        }
        Choose(btn_withOrigin);
        SetSprite(btn_withOrigin, "button_common_green");
        if (btn_withOrigin.FindChild("Label")?.Get<Label>() is { } label)
            (label.Text, label.Color) = (btnStr, canOffer ? Color.White : Currencies.Color_CurrencyTextUnaffordable);
        btn_withOrigin.FindChild("OriginLabel")?.Get<Label>().SetText(strOrigin);
        SetAction(btn_withOrigin, btnAction);
    }
}
