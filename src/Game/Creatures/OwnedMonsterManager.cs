/*
 * Answers questions about owned creatures with empty results and keeps no records, as its only
 * fields are two constants. Adding, removing and updating have empty bodies, so a creature passed
 * in is not remembered and GetOwnedMonstersCount stays at 0.
 */
namespace Zuvivi.Creatures;

/// <summary>The player's creatures, wherever they are.</summary>
public static partial class OwnedMonsterManager
{
    public const string k_file = "_ownedMonsters";
    public const float k_unSummonTime = 5;

    [Pending] public static void Init(SaveData_OwnedMonsters? record) { }
    /// <summary>
    /// Makes a new record on each call, so changes to one result do not show up in the next.
    /// </summary>
    [Pending] public static SaveData_OwnedMonsters GetSaveData() => new();
    [Pending] public static void TryAddMonster(Monster monster) { }
    [Pending] public static void TryRemoveMonster(Monster monster) { }
    [Pending] public static void UpdateMonsterData(Monster monster) { }
    [Pending] public static void UpdateAllOwnedMonsterDataFromCurrentLevel() { }
    [Pending] public static bool MonsterBelongsInOwnedList(Monster monster) => false;
    [Pending] public static bool ShouldSaveMonsterToNormalLevelFile(Monster monster) => false;
    /// <summary>
    /// Gives a new empty list and not null, as GetMonstersWithCurrentLevel does, so callers can
    /// loop over it directly.
    /// </summary>
    [Pending] public static List<SaveData_DrawnObject> GetMonstersWithHomeLevel(string levelId) => [];
    [Pending] public static List<SaveData_DrawnObject> GetMonstersWithCurrentLevel(string levelId) => [];
    /// <summary>
    /// Null stands for no match, so check it before use.
    /// </summary>
    [Pending] public static SaveData_DrawnObject? GetMonsterOfTypeFromHomeArea(MonsterTypeID type, bool allowMonstersThatAreCarryingSomething) => null;
    [Pending] public static void UnSummon(Monster monster) { }
    [Pending] public static int GetOwnedMonstersCount() => 0;
    [Pending] public static void UpdatePremiumLandMonsterPosition(SaveData_OwnedMonsters record) { }

    [Pending] public static void GuidChanged(ulong before, ulong now) { }
}
