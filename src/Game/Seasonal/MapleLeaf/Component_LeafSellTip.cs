namespace Zuvivi.Seasonal;

/// <summary>Tells what a leaf building costs.</summary>
[Pending]
public partial class Component_LeafSellTip : Component
{
    [Pending] public void Hide() { }
}
