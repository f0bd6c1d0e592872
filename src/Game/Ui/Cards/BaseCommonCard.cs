namespace Zuvivi.Ui;

/// <summary>A card with a live item, its count and its name.</summary>
public class BaseCommonCard : Component
{
    [Authored]
    public Component_DrawnObjectIcon? objIcon { get; set; }

    [Authored]
    public Label? objAmount { get; set; }

    [Authored(Optional = true)]
    public Label? objName { get; set; }

    /// <summary>What a tap on the item does; by default it tells about the item.</summary>
    public Action? mainAction { get; set; }

    /// <summary>The item shown.</summary>
    public string curTemplate { get; private set; } = "";

    /// <param name="clip">Clips the live items of the scroll view that holds the card. A scroll view that clips them itself needs none.</param>
    public virtual void SetInfo(string rewardName, long rewardNum, UIScrollViewEffectClip? clip = null) =>
        SetInfo(rewardName, unchecked((int)rewardNum), clip);

    public virtual void SetInfo(GoodsData goods, UIScrollViewEffectClip? clip = null) =>
        SetInfo(goods.goodsName ?? "", goods.goodsCount, clip);

    public virtual void SetInfo(string itemId, int amount, UIScrollViewEffectClip? clip = null)
    {
        // For gems the listener that was there stays.
        if (itemId is not ("gems" or "Premium_Currency_Root"))
            objIcon.OnClick(() => (mainAction ?? ShowItemInfo)());
        curTemplate = itemId;
        var definition = MatchObjectDefinition.GetDefinition(itemId);
        var item = objIcon.Exists()
            ? DrawnObject.CreateIcon_ForUI(
                itemId,
                objIcon,
                false,
                true,
                RenderQueueModifierID.FRONT,
                true,
                SortOrderTransferTypeID.CollapseToZ
            )
            : null;
        if (item is not null && clip.Exists())
        {
            clip.AddToSpriteRenderStack(item.m_root);
            ChangeDrawnObject(item);
        }
        objAmount.SetText(amount < 1 ? "" : NumberText.Of($"x{amount}"));
        objName.SetText(Consts.IsGems(itemId) ? Consts.GetGemsShowName : definition?.Name ?? "");
    }

    public virtual void ChangeDrawnObject(DrawnObject item) { }

    public virtual void ShowItemInfo() => UIUtil.ShowDrawnObjectInfoWindow(curTemplate);

    public void DestroyIcon() => objIcon.OrNone()?.DestroyDrawnObject();
}
