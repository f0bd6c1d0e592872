namespace Zuvivi.Collections;

/// <summary>The background of a collected item's card.</summary>
internal static class RarityCard
{
    public static string SpriteOf(RarityID? rarity) => rarity switch
    {
        RarityID.Uncommon => "kit_card_sky",
        RarityID.Rare => "kit_card_violet",
        RarityID.Epic => "kit_card_rose",
        RarityID.Legendary => "kit_card_amber",
        RarityID.Mythical => "kit_card_gold",
        _ => "kit_card_leaf",
    };
}
