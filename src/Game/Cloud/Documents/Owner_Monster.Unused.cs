namespace Zuvivi.Cloud;

// The game itself doesn't call these.
public sealed partial class Owner_Monster
{
    public static SaveData_OwnedMonsters ConvertUserJson(string json_monsters)
    {
        var monsters = new SaveData_OwnedMonsters();
        Fill(monsters, ReadMap(json_monsters));
        return monsters;
    }
}
