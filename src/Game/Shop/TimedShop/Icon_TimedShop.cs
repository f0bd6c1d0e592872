namespace Zuvivi.Shop;

/// <summary>The goods of the day on the HUD.</summary>
[Pending]
public sealed partial class Icon_TimedShop : Component
{
    public void RefreshAllItems() { }
}
