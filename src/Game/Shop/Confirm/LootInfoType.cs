namespace Zuvivi.Shop;

/// <summary>What a loot-chance button tells about.</summary>
public enum LootInfoType
{
    VICTORY_CHEST_1 = 0,
    VICTORY_CHEST_2 = 1,
    VICTORY_CHEST_3 = 2,
    GACHA_SMALL = 3,
    GACHA_MEDIUM = 4,
    GACHA_LARGE = 5,
    GACHA_EXTRA_LARGE = 6,
    ZEVI_MYSTERY_ITEM = 7,
    EGG_BANK_MYSTERY_ITEM = 8,
    GENERIC = 9,
}
