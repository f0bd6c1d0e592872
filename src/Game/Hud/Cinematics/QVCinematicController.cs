namespace Zuvivi.Hud;

/// <summary>Short shows of the camera.</summary>
public static partial class QVCinematicController
{
    /// <summary>Goes to a point of the world; false while another show runs.</summary>
    [Pending] public static bool TryStartCinematic(Vector3 position, Action? onTransitionComplete, bool shouldMoveCamera, float transitionTime, float zoom) => false;
    [Pending] public static void EndCinematic(float delay) { }
}
