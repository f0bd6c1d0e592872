namespace Zuvivi.Ui;

// The game itself doesn't call these.
public sealed partial class UI_ItemCard
{
    public void SetMaskState(bool state) => _sp_mask.SetEnable(state);

    public void SetEffectState(bool state) => _go_effect.TrySetActive(state);

    public void SetSpItemBgForPaymentPackItem(GoodsData good)
    {
        if (_sp_itemBg.Exists())
            _sp_itemBg.SpriteName = good.goodsType == GoodsType.Premium ? "bg_itemnew01" : "bg_itemnew02";
    }
}
