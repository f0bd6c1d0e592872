namespace Zuvivi.Items;

/// <summary>How rare a kind is, with the look of its label.</summary>
public partial class Rarity
{
    public RarityID Rareness;
    public string m_locKey_Name = "";
    public Color TextColor;
    public Color TextShadowColor;

    [Pending] public string Name => m_locKey_Name;
}
