namespace Zuvivi.Hud;

/// <summary>The buttons that share one spot of the HUD.</summary>
public enum HUDButtonSharedSpotIDs
{
    NONE = 0,
    Discovery = 1,
    Ad = 2,
    DailyGems = 3,
}
