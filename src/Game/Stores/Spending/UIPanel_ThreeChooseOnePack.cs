namespace Zuvivi.Stores;

/// <summary>Shows the three packs of which one can be bought.</summary>
public sealed class UIPanel_ThreeChooseOnePack : OfferPanel
{
    [Authored]
    private Label desc { get; set; } = null!;

    [Authored]
    private UI_ThreeChooseOneItemCard itemCard_Small { get; set; } = null!;

    [Authored]
    private UI_ThreeChooseOneItemCard itemCard_Mid { get; set; } = null!;

    [Authored]
    private UI_ThreeChooseOneItemCard itemCard_Big { get; set; } = null!;

    public override void InitPanel()
    {
        base.InitPanel();
        SetUIInfo(UIPriority.Coexist, UITweenSpeed.Slow, UIMultiOpenType.OnlyOne, UICycleType.Destory);
    }

    protected override DateTime? Fill()
    {
        if (ThreeChooseOneManager.Instance is not { IsOpen: true, Config: { } config } offer)
            return null;
        title.Text = LocalizedText.Get("UI/ThreeChooseOneConfig/Title");
        desc.Text = LocalizedText.Get("UI/ThreeChooseOneConfig/Tip");
        itemCard_Small.SetInfo(config.item_small);
        itemCard_Mid.SetInfo(config.item_mid);
        itemCard_Big.SetInfo(config.item_big);
        return offer.GetCurrentPackEndTime();
    }
}
