/*
 * Credits the item's Strength as energy; no leftover item is named, so overflow leaves nothing in
 * the world.
 */
namespace Zuvivi.Creatures;

/// <summary>An energy pickup.</summary>
public sealed class Component_Energy : Component
{
    public void Event_EnergyHitUI() => CurrencyCredit.Give(this, CurrencyID.Energy, "");
}
