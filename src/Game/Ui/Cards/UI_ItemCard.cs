/*
 * Fills a goods card through the base class, then routes icon taps to the caller's action.
 */
namespace Zuvivi.Ui;

/// <summary>A card in a list of goods.</summary>
public sealed partial class UI_ItemCard : BaseCommonCard
{
    [Authored]
    private SpriteWidget? _sp_itemBg { get; set; }

    [Authored]
    private SpriteWidget? _sp_mask { get; set; }

    [Authored]
    private SceneObject? _go_effect { get; set; }

    public void SetInfo(GoodsData data, Action? action)
    {
        // The cast picks the base overload; a bare null would bind to this method and recurse
        // without end.
        SetInfo(data, (UIScrollViewEffectClip?)null);
        objIcon.OnClick(action);
    }
}
