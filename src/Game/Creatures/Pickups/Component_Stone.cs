/*
 * Credits the item's Strength as stone; overflow becomes a Stone_Overflow item below the stone
 * bar's icon, or at the pickup's place when there is no icon.
 */
namespace Zuvivi.Creatures;

/// <summary>A brick pickup.</summary>
public sealed class Component_Stone : Component
{
    public void Event_StoneHitUI() =>
        CurrencyCredit.Give(this, CurrencyID.Stone, "HitStone", "Stone_Overflow", CommonUISystem.Instance?.mainPanel?.Bar_Stone);
}
