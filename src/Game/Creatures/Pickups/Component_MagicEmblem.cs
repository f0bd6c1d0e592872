namespace Zuvivi.Creatures;

/// <summary>Coins that lie about.</summary>
public sealed class Component_MagicEmblem : Component
{
    /// <summary>The player has them. What the purse can't take stays in the world.</summary>
    public void Event_EmblemHitUI() =>
        CurrencyCredit.Give(this, CurrencyID.Emblems, "HitEmblem", "Magic_Coin_Overflow", CommonUISystem.Instance?.mainPanel?.Bar_Coins);
}
