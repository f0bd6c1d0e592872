namespace Zuvivi.Ui;

/// <summary>A reward card that can be got, locked, on sale, and bought. It leaves out what its template hasn't got.</summary>
public sealed class Common_Card : BaseCommonCard
{
    [Authored] private SpriteWidget? spCheck { get; set; }

    [Authored] private SpriteWidget? spLock { get; set; }

    [Authored] private SpriteWidget? spMask { get; set; }

    [Authored] private SceneObject? effect { get; set; }

    [Authored(Optional = true)] private SceneObject? tf_sale { get; set; }

    [Authored(Optional = true)] private Label? label_sale { get; set; }

    [Authored(Optional = true)] private Common_ButtonCtrl? btn_buy { get; set; }

    [Authored(Optional = true)] private Label? label_remained { get; set; }

    public void SetCardState(bool isGet, bool isLock)
    {
        spCheck.TrySetActive(isGet);
        spLock.TrySetActive(isLock);
        spMask.TrySetActive(isGet);
    }

    /// <param name="hasMask">The effect shows only inside what clips the card.</param>
    public void SetIsShowEffect(bool isShow, bool hasMask = false)
    {
        effect.TrySetActive(isShow);
        if (isShow && effect.Exists())
            foreach (var particles in effect.GetAllBelow<ParticleSystem>(includeInactive: true))
                particles.MaskMode = hasMask ? MaskMode.Clipped : MaskMode.Free;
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
            objName.Text = LocalizedText.Get("Script/ObjectLevelLabel_WithNumber_Short").Replace("{0}", level.ToThousandthString(), StringComparison.Ordinal) + "\r\n" + objName.Text;
    }
}
