namespace Zuvivi.Worlds;

/// <summary>What the tables and the player's statistics say of one level.</summary>
[Pending]
public sealed partial class LevelData
{
    public string LevelID { get; set; } = "";

    public int LevelIndex { get; set; }

    public bool IsAHomeArea { get; set; }

    public bool IsALevel { get; set; }

    public bool IsEventLevel { get; set; }

    public bool IsEventLevel_Type1_ResourceCollection { get; set; }

    public bool IsEventLevel_Type2_ScorePuzzle { get; set; }

    public bool IsLevelStart1 { get; set; }

    public bool IsChallenge { get; set; }
}
