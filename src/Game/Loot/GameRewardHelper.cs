namespace Zuvivi.Loot;

/// <summary>Grants rewards.</summary>
[Pending]
public static partial class GameRewardHelper
{
    /// <summary>Items appear as loot orbs near a place of the grid.</summary>
    public static void AddOrbIntoScene(List<SaveData_DrawnObject> items, string label, int x, int y)
    {
    }
}
