namespace Zuvivi.BattlePass;

// What the cloud copy needs.
public sealed partial class SeasonPuzzleMgr
{
    [Pending] public string? GetSaveData() => null;
    [Pending] public void ParseSaveData(string text) { }
}
