/*
 * Fills a goods card through the base class and routes icon taps to the caller's action, while
 * separate setters switch the mask and effect and pick the background.
 */
namespace Zuvivi.Ui;

/// <summary>A card in a list of goods.</summary>
public sealed class UI_ItemCard : BaseCommonCard
{
    [Authored]
    private SpriteWidget? _sp_itemBg { get; set; }

    [Authored]
    private SpriteWidget? _sp_mask { get; set; }

    [Authored]
    private SceneObject? _go_effect { get; set; }

    public void SetInfo(GoodsData data, Action? action)
    {
        SetInfo(data, (UIScrollViewEffectClip?)null);
        objIcon.OnClick(action);
    }

    public void SetMaskState(bool state) => _sp_mask.SetEnable(state);

    public void SetEffectState(bool state) => _go_effect.TrySetActive(state);

    public void SetSpItemBgForPaymentPackItem(GoodsData good)
    {
        // Premium goods get bg_itemnew01, other types bg_itemnew02; a card without the widget is
        // left alone.
        if (_sp_itemBg.Exists())
            _sp_itemBg.SpriteName = good.goodsType == GoodsType.Premium ? "bg_itemnew01" : "bg_itemnew02";
    }
}
