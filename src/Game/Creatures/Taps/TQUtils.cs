namespace Zuvivi.Creatures;

/// <summary>Item predicates.</summary>
public static class TQUtils
{
    public static void InitStatValues()
    {
    }

    public static bool IsGemLockedChest(DrawnObject item) => item.HasCategory(CategoryID.EggChests) || item.HasCategory(CategoryID.NestVaults);
}
