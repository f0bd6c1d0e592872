namespace Zuvivi.Worlds;

/// <summary>The level being played: the home camp, an ordinary level or an event's.</summary>
[Pending]
public sealed partial class Level
{
    public const string LevelHomeID = "Level_Home";

    public string ID { get; set; } = "";

    public LevelData? Data { get; set; }

    /// <summary>Open dialogs that hold the level up.</summary>
    public List<Component> ActivePausers { get; } = [];

    public bool RewardsSavedToFile { get; set; }

    public bool ShouldSimulateLevel() => ActivePausers.Count == 0;
}
