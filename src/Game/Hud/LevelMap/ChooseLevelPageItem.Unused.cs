namespace Zuvivi.Hud;

// Members of the agreed interface that the game itself doesn't use.
public sealed partial class ChooseLevelPageItem
{
    /// <summary>A lesson's copy of a button opens the same level.</summary>
    public void SetLevelDataForTutor(LevelData? levelData) => LevelData = levelData;
}
