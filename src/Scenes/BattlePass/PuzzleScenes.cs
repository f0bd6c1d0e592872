namespace Zuvivi.Scenes;

/// <summary>The season puzzle, with each of its pictures.</summary>
internal static class PuzzleScenes
{
    [Scene("season-puzzle")]
    public static void Halfway() => Open("1,1,0,0,0,0;0;0", discovered: 5);

    [Scene("season-puzzle-complete")]
    public static void Complete() => Open("1,1,1,1,1,1;0;1", discovered: 9);

    [Scene("season-puzzle-collected")]
    public static void Collected() => Open("1,1,1,1,1,1;1;2", discovered: 9);

    private static void Open(string state, int discovered)
    {
        foreach (var member in BattlePassSystem.Instance!.GetAnyDefFromCurBpElfChain()!.ChainObj!.Chain.Take(discovered))
            member!.m_discoveryState = DiscoveryItemStateID.Discovered;
        SeasonPuzzleMgr.Instance.ParseSaveData(state);
        UIManager.Instance!.OpenUIPanel("UIPanel_SeasonPuzzle");
    }
}
