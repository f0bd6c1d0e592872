using System.Collections;

namespace Zuvivi.Hud;

// The game itself doesn't call these.
public sealed partial class QVCinematicController
{
    public void ReturnToInitialZoom()
    {
        if (_currentZoom > 0)
            CameraManager.Instance!.CameraView(_currentZoom, 1);
    }

    public static IEnumerator ShowFirstZuviviPopup()
    {
        AudioManager.Play(AudioManager.SFX_Celebrate_FirstZuvivi_AnimationAudio);
        yield return Wait.Seconds(1.5f);
        EndCinematic(0);
        InLevel_UIEventHandler.PlayFirstZuviviAnimation();
        if (Game.CurrentLevel?.Data is { StartCameraVars: var start })
            CameraManager.Instance!.SwoopTo(start.X, start.Y);
        QVAnalyticsHelper.SendFirstStepsEvent(Level.LevelHomeID, "first_zuvivi", "9");
    }
}
