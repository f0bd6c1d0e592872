namespace Zuvivi.Collections;

/// <summary>The colours of a collected item's card, and of the flag with its name.</summary>
internal static class RarityCard
{
    public static (string Card, string Flag) LookOf(RarityID? rarity) =>
        rarity switch
        {
            RarityID.Common => ("kit_card_leaf", "kit_flag_leaf"),
            RarityID.Uncommon => ("kit_card_sky", "kit_flag_sky"),
            RarityID.Rare => ("kit_card_violet", "kit_flag_violet"),
            RarityID.Epic => ("kit_card_rose", "kit_flag_rose"),
            RarityID.Legendary => ("kit_card_amber", "kit_flag_gold"),
            RarityID.Mythical => ("kit_card_sun", "kit_flag_rose"),
            _ => ("kit_card_teal", "kit_flag_stone"),
        };
}
