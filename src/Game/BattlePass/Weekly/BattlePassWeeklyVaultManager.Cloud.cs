namespace Zuvivi.BattlePass;

// What the cloud copy needs.
public sealed partial class BattlePassWeeklyVaultManager
{
    [Pending] public Dictionary<string, object?>? GetSaveData() => null;
    [Pending] public void ParseSaveData(string json) { }
}
