namespace Zuvivi.Worlds;

/// <summary>The events that a subscriber of <see cref="LifeCycleMgr"/> can register for.</summary>
public enum ActionType
{
    PerOneSecond = 0,
    OnNewDayStart = 1,
    OnScreenChange = 2,
    OnReloadFromSave = 3,
}
