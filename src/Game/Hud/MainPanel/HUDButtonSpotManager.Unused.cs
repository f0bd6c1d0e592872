namespace Zuvivi.Hud;

// The game itself doesn't call these.
public static partial class HUDButtonSpotManager
{
    public static HUDButtonSharedSpotIDs GetButtonThatShouldBeShowing() =>
        AdButtonWantsToShow ? HUDButtonSharedSpotIDs.Ad : HUDButtonSharedSpotIDs.NONE;

    public static bool ShouldShow(HUDButtonSharedSpotIDs buttonID) => buttonID == GetButtonThatShouldBeShowing();
}
