namespace Zuvivi.Loot;

// The game itself doesn't call these.
public sealed partial class LootTable
{
    public DrawnObject? TryEventPlusDrop() => DrawnObject.Create(DropEventPlusTemplate() ?? "");

    public bool IsSingetonLoot => m_lootTable is null;
}
