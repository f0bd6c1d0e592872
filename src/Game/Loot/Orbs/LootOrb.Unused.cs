/*
 * Chooses an orb template by one item's level, using the shared bounds: level 5 gives the third
 * name.
 */
namespace Zuvivi.Loot;

// The game itself doesn't call these.
public sealed partial class LootOrb
{
    public static string GetItemLevelForLootOrbsName(DrawnObject objectToCopy)
    {
        int level = objectToCopy.Definition?.ItemLevel ?? 0;
        return TemplateDB.kTemplateNames_LootOrbs[Math.Max(Array.FindIndex(k_itemLevelMaxesForLootOrbSprites, most => level <= most), 0)];
    }
}
