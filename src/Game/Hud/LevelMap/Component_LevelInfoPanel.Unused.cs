namespace Zuvivi.Hud;

// The game itself doesn't call these.
public sealed partial class Component_LevelInfoPanel
{
    public string? GetCurrentLevelID => Object.ActiveInHierarchy ? m_currentLevelData.LevelID : null;

    public bool IsShowingFor(string levelID) => isShowUI && GetCurrentLevelID == levelID;
}
