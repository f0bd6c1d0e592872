namespace Zuvivi.Loot;

/// <summary>Marks items that hold something.</summary>
[Pending]
public static partial class ItemTip
{
    public static void RefreshAllTips()
    {
    }
}
