namespace Zuvivi.Ui;

// Members of the agreed interface that the game itself doesn't use.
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
