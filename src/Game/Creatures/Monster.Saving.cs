/*
 * Gives a new default record for a creature, and leaves a creature unchanged when handed one.
 */
namespace Zuvivi.Creatures;

public partial class Monster
{
    [Pending] public SaveData_Monster GetMonsterSaveDataObject() => new();
    [Pending] public void InitMonsterFromSaveData(SaveData_Monster record) { }
}
