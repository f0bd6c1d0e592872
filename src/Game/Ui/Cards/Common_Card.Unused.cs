namespace Zuvivi.Ui;

// The game itself doesn't call these.
public sealed partial class Common_Card
{
    public void SetCardState(bool isGet, bool isLock)
    {
        spCheck.TrySetActive(isGet);
        spLock.TrySetActive(isLock);
        spMask.TrySetActive(isGet);
    }

    public void SetCommonBtn(ColorType color, bool withGem, string str, Action? btnAction, bool canOffer = true) =>
        btn_buy.OrNone()?.SetInfo(color, withGem, str, btnAction, canOffer);

    public void SetSaleAndRemained(bool show, string txt, string remainedTxt)
    {
        tf_sale.TrySetActive(show);
        label_sale.SetText(txt);
        label_remained.SetText(remainedTxt);
    }

    /// <summary>Puts the item's level over its name.</summary>
    public void SetLv()
    {
        if (objName.Exists() && MatchObjectDefinition.GetDefinition(curTemplate) is { ItemLevel: not 0 and var level })
            objName.Text =
                LocalizedText
                    .Get("Script/ObjectLevelLabel_WithNumber_Short")
                    .Replace("{0}", level.ToThousandthString(), StringComparison.Ordinal)
                + "\r\n"
                + objName.Text;
    }
}
