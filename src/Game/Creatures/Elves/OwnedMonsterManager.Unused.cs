namespace Zuvivi.Creatures;

// The game itself doesn't call these.
public static partial class OwnedMonsterManager
{
    public static void TryAddMonster(Monster monster)
    {
        if (
            Known($"Tried to add monster before initializing: {monster.GetTemplateName}") is { } records
            && !records.ContainsKey(monster.GUID)
        )
            records[monster.GUID] = monster.GetSaveDataObject();
    }
}
