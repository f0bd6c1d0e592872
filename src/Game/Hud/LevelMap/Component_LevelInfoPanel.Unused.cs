namespace Zuvivi.Hud;

// Members of the agreed interface that the game itself doesn't use.
public sealed partial class Component_LevelInfoPanel
{
    public string? GetCurrentLevelID => Object.ActiveInHierarchy ? m_currentLevelData.LevelID : null;

    public bool IsShowingFor(string levelID) => isShowUI && GetCurrentLevelID == levelID;
}
