using System.Collections;

namespace Zuvivi.Creatures;

/// <summary>
/// The film about a surprise egg that was opened. It moves the view, so it begins once the hand rests. Whoever opens several eggs finds
/// the next one where it was, and sees the film of the last.
/// </summary>
internal sealed class EggFilm : SingletonClass<EggFilm>
{
    private const float Zoom = 2.5f, SecondsForNextEgg = 5;

    private Vector2 place;
    private Routine? nextEgg;

    public void Show(DrawnObject egg)
    {
        place = new Vector2(egg.DrawnX, egg.DrawnY);
        nextEgg?.Stop();
        nextEgg = null;
        if (DrawnObject.Owned(CategoryID.MysteryEggs).Exists(other => other != egg && CameraManager.Instance?.Shows(Globals.Vec2(other.Position3D), 1) == true))
            nextEgg = QVCinematicController.Instance?.StartRoutine(WaitForNextEgg());
        else
            UIManager.ShowWhenHandIsFree(canChangeScene: false, Play, Waiting.Undated);
    }

    private IEnumerator WaitForNextEgg()
    {
        yield return Wait.Seconds(SecondsForNextEgg);
        nextEgg = null;
        UIManager.ShowWhenHandIsFree(canChangeScene: false, Play, Waiting.Undated);
    }

    private void Play()
    {
        if (nextEgg is { IsDone: false } || CameraManager.Instance is not { } camera)
            return;
        var view = new Vector2(camera.X, camera.Y);
        camera.CenterAt(place.X, place.Y);
        QVCinematicController.TryStartCinematic(camera.Position, null, shouldMoveCamera: false, transitionTime: 1, Zoom);
        QVCinematicController.EndCinematic(1.5f, view);
        Tween.ShakeCamera_VerticalImpact();
    }
}
