namespace Zuvivi.Cloud;

// Members of the agreed interface that the game itself doesn't use.
public sealed partial class Owner_Monster
{
    public static SaveData_OwnedMonsters ConvertUserJson(string json_monsters)
    {
        var monsters = new SaveData_OwnedMonsters();
        Fill(monsters, ReadMap(json_monsters));
        return monsters;
    }
}
