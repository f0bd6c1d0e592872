namespace Zuvivi.Seasonal;

/// <summary>How far a season's building has come.</summary>
public enum LeafBuildState
{
    NeedActivate = 0,
    Building = 1,
    BuildCompleted = 2,
}
