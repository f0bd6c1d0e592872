namespace Zuvivi.Hud;

// Members of the agreed interface that the game itself doesn't use.
/// <summary>Item predicates.</summary>
public static class TQUtils
{
    public static void InitStatValues()
    {
    }

    public static bool IsGemLockedChest(DrawnObject item) => item.HasCategory(CategoryID.EggChests) || item.HasCategory(CategoryID.NestVaults);
}
