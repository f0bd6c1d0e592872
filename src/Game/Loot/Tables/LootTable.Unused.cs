namespace Zuvivi.Loot;

// Members of the agreed interface that the game itself doesn't use.
public sealed partial class LootTable
{
    public DrawnObject? TryEventPlusDrop() => DrawnObject.Create(DropEventPlusTemplate() ?? "");

    public bool IsSingetonLoot => m_lootTable is null;
}
