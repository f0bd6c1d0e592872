namespace Zuvivi.App;

/// <summary>What a subscriber of <see cref="LifeCycleMgr"/> wants to hear of.</summary>
public enum ActionType
{
    PerOneSecond = 0,
    OnNewDayStart = 1,
    OnScreenChange = 2,
    OnReloadFromSave = 3,
}
