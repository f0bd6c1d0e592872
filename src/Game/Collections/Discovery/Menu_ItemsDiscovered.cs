namespace Zuvivi.Collections;

/// <summary>The book of discovered items.</summary>
[Pending]
public static partial class Menu_ItemsDiscovered
{
    public static void TryItemDiscovered(DrawnObject item)
    {
    }
}
