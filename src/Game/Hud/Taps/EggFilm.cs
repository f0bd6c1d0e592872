using System.Collections;

namespace Zuvivi.Hud;

/// <summary>
/// The film about a surprise egg: how it opens. While more of them are in view, the next one can be opened where it was, and the film is
/// about the last. One that begins later shows what has come out.
/// </summary>
internal sealed class EggFilm : SingletonClass<EggFilm>
{
    private const float Zoom = 2.5f;
    private const float SecondsForNextEgg = 5;

    /// <summary>What a film is still to come about.</summary>
    private DrawnObject? prize;
    private Routine? nextEgg;

    public void Show(DrawnObject egg, List<DrawnObject> loot)
    {
        prize = loot.LastOrDefault();
        nextEgg?.Stop();
        nextEgg = null;
        if (
            DrawnObject
                .Owned(CategoryID.MysteryEggs)
                .Exists(other => other != egg && CameraManager.Instance?.Shows(Globals.Vec2(other.Position3D), 1) == true)
        )
            nextEgg = QVCinematicController.Instance?.StartRoutine(WaitForNextEgg());
        else
            Play();
    }

    private IEnumerator WaitForNextEgg()
    {
        yield return Wait.Seconds(SecondsForNextEgg);
        nextEgg = null;
        PlayLater();
    }

    private void PlayLater() => UIManager.ShowWhenHandIsFree(canChangeScene: false, Play, Waiting.Undated);

    private void Play()
    {
        if (nextEgg is { IsDone: false } || CameraManager.Instance is not { } camera || prize.OrNone() is not { } item)
            return;
        QVCinematicController.TryStartCinematic(camera.Position, null, shouldMoveCamera: false, transitionTime: 1, Zoom);
        prize = null;
        QVCinematicController.EndCinematic(1.5f, goesBack: true, missed: () =>
        {
            prize = item;
            PlayLater();
        });
        // It starts in the egg, and flies to a free place.
        camera.Position = new Vector3(item.DrawnX, item.DrawnY, camera.Z);
        camera.SetFollowTarget(item, glide: true);
        Tween.ShakeCamera_VerticalImpact();
        Flasher.FlashWhite(item);
    }
}
