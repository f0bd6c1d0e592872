namespace Zuvivi.Ui;

/// <summary>A long list from a few rows, whose entries may differ in size.</summary>
public sealed class UICustom_WrapContent : RecycledList
{
    private const int None = -999999;

    private List<int>? itemSizeList;
    private bool isItemSizeDifferent;

    public void InitWrapContent(int minIndex, int maxIndex)
    {
        (MinIndex, MaxIndex) = (minIndex, maxIndex);
        Enabled = true;
    }

    /// <summary>Tells the size of each entry. The middles of two neighbours must lie on whole units, so sizes are even.</summary>
    public void SetItemSize(List<int> itemsize)
    {
        isItemSizeDifferent = true;
        if (itemsize.Exists(static size => size % 2 != 0))
            Session.Log.Error("请将所有int值设置为偶数");
        else
            itemSizeList = itemsize;
    }

    /// <summary>Fills all rows anew, where they are.</summary>
    public void RefreshAllItem()
    {
        if (IsFirstTime || Fill is null)
            return;
        for (int i = 0; i < Object.Children.Count; i++)
            Fill(Object.Children[i], i, base.RealIndexOf(Object.Children[i]));
    }

    public int GetItemRealIndex(SceneObject itemTran) => RealIndexOf(itemTran);

    public override int RealIndexOf(SceneObject row)
    {
        if (!isItemSizeDifferent)
            return base.RealIndexOf(row);
        if (itemSizeList is not { Count: > 0 })
        {
            Session.Log.Error("itemSizeList为空或没有值");
            return None;
        }
        int place = (int)MathF.Round(IsHorizontal ? row.LocalPosition.X : row.LocalPosition.Y);
        int offset = 0;
        for (int i = 0; i < itemSizeList.Count; i++)
        {
            if (i > 0)
                offset += (itemSizeList[i - 1] + itemSizeList[i]) / 2;
            if (offset == place)
                return i;
        }
        return None;
    }
}
