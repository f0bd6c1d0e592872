namespace Zuvivi.Seasonal;

/// <summary>The maple-leaf activity's button on the HUD.</summary>
[Pending]
public sealed partial class UI_MapleLeaf_Btn : Component
{
    public void CheckStatus() { }
}
