namespace Zuvivi.Hud;

// The game itself doesn't call these.
/// <summary>Item predicates.</summary>
public static class TQUtils
{
    public static void InitStatValues() { }

    public static bool IsGemLockedChest(DrawnObject item) =>
        item.HasCategory(CategoryID.EggChests) || item.HasCategory(CategoryID.NestVaults);
}
