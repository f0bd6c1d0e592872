namespace Zuvivi.Loot;

/// <summary>The three places for chests won in levels.</summary>
public static partial class VictoryChestManager
{
    [Pending] public static void OnSave(SaveData_PlayerData record) { }
    [Pending] public static void OnLoad(SaveData_PlayerData record) { }
}
