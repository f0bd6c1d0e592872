namespace Zuvivi.BattlePass;

/// <summary>The puzzle of the season.</summary>
public sealed partial class SeasonPuzzleMgr : SingletonClass<SeasonPuzzleMgr>
{
    [Pending] public void OnUpdatePer1s() { }
    [Pending] public void CheckPipState(bool force) { }
}
