namespace Zuvivi.Creatures;

/// <summary>Energy that lies about.</summary>
public sealed class Component_Energy : Component
{
    public void Event_EnergyHitUI() => CurrencyCredit.Give(this, CurrencyID.Energy, "");
}
