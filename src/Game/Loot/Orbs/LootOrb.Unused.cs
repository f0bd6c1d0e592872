namespace Zuvivi.Loot;

// Members of the agreed interface that the game itself doesn't use.
public sealed partial class LootOrb
{
    public static string GetItemLevelForLootOrbsName(DrawnObject objectToCopy)
    {
        int level = objectToCopy.Definition?.ItemLevel ?? 0;
        return TemplateDB.kTemplateNames_LootOrbs[Math.Max(Array.FindIndex(k_itemLevelMaxesForLootOrbSprites, most => level <= most), 0)];
    }
}
