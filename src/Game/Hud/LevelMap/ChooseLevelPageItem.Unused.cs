namespace Zuvivi.Hud;

// The game itself doesn't call these.
public sealed partial class ChooseLevelPageItem
{
    /// <summary>A lesson's copy of a button opens the same level.</summary>
    public void SetLevelDataForTutor(LevelData? levelData) => LevelData = levelData;
}
