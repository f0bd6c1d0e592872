namespace Zuvivi.Items;

/// <summary>Shows the taps that an item has left as small icons.</summary>
public partial class TapsLeft_Visualizer : Component
{
    [Pending] public void Init() { }
    [Pending] public void TapAmountChanged() { }
    [Pending] public int GetNumActiveIcons() => 0;
}
