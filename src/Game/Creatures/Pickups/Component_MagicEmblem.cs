namespace Zuvivi.Creatures;

/// <summary>A coin pickup.</summary>
public sealed class Component_MagicEmblem : Component
{
    /// <summary>Credits the coins. What exceeds the storage limit stays in the world.</summary>
    public void Event_EmblemHitUI() =>
        CurrencyCredit.Give(this, CurrencyID.Emblems, "HitEmblem", "Magic_Coin_Overflow", CommonUISystem.Instance?.mainPanel?.Bar_Coins);
}
