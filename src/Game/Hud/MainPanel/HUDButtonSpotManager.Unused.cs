namespace Zuvivi.Hud;

// Members of the agreed interface that the game itself doesn't use.
public static partial class HUDButtonSpotManager
{
    public static HUDButtonSharedSpotIDs GetButtonThatShouldBeShowing() => AdButtonWantsToShow ? HUDButtonSharedSpotIDs.Ad : HUDButtonSharedSpotIDs.NONE;

    public static bool ShouldShow(HUDButtonSharedSpotIDs buttonID) => buttonID == GetButtonThatShouldBeShowing();
}
