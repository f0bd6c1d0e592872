namespace Zuvivi.Seasonal;

public partial class Component_LeafSellTip
{
    [Pending] public static Component_LeafSellTip? CreateLeafBuildSellTip(DrawnObject item) => null;
    [Pending] public void Show() { }
}
