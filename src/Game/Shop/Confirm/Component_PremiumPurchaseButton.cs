namespace Zuvivi.Shop;

/// <summary>The button that leads to the gem shop.</summary>
[Pending]
public partial class Component_PremiumPurchaseButton : Component
{
    public static void Event_Tapped()
    {
    }
}
