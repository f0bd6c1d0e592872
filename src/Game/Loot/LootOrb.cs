namespace Zuvivi.Loot;

/// <summary>A bubble that holds loot.</summary>
[Pending]
public partial class LootOrb : Component
{
    /// <summary>Wraps an item; none when that isn't possible.</summary>
    public static DrawnObject? CreateFromInstance(DrawnObject item) => null;

    public static DrawnObject? Create(LootTable table, int count) => null;

    public static DrawnObject? Create(LootBundle bundle) => null;

    public void UpdateIcons()
    {
    }
}
