using System.Collections;

namespace Zuvivi.Presentation;

/// <summary>The player's own view, while a film or a lesson shows another and until he has it back.</summary>
internal sealed class OwnView(CameraManager camera)
{
    private const float SecondsBack = 1;

    private Routine? wayBack;

    // What the player saw before the view last moved by itself, and since when he can aim at what it shows.
    private (Vector2 Place, float Zoom) before;
    private double seenSince;
    private double backAt = double.NegativeInfinity;

    /// <summary>It is the one that is saved. Null while the player sees it.</summary>
    public (Vector2 Place, float Zoom)? Left { get; private set; }

    /// <summary>The view doesn't stay with what was shown, but only gets its zoom back.</summary>
    public bool GoesBack { get; set; } = true;

    public bool IsOnItsWay => Session.Clock.UnscaledTime < backAt;

    /// <summary>The view begins to move by itself.</summary>
    /// <param name="seconds">So long nobody can aim at anything there.</param>
    public void NoteMove(float seconds = 0) => (seenSince, before) = (Session.Clock.UnscaledTime + seconds, camera.CurrentView);

    /// <summary>What begins to show now is only for a moment.</summary>
    public void Leave()
    {
        wayBack?.Stop();
        (wayBack, backAt, GoesBack) = (null, double.NegativeInfinity, true);
        Left ??= before;
    }

    /// <summary>The moment is over, unless the player has ended it before.</summary>
    public void ComeBack()
    {
        if (Left is not null && wayBack is null or { IsDone: true })
            wayBack = camera.StartRoutine(Return());
    }

    /// <summary>Whoever presses plays on, with what he saw when the hand set out.</summary>
    /// <param name="staysHere">The press is for what is shown.</param>
    /// <returns>Whether he had seen anything else.</returns>
    public bool GiveWay(Press press, bool staysHere = false)
    {
        bool isBlind = press.IsBlindTo(seenSince);
        var seen =
            isBlind ? before
            : IsOnItsWay && Left is { } own ? own
            : camera.CurrentView;
        wayBack?.Stop();
        backAt = double.NegativeInfinity;
        camera.JumpTo(seen.Place, seen.Zoom);
        if (seen == Left || staysHere && !isBlind)
            Left = null;
        else if (Left is not null)
            wayBack = camera.StartRoutine(ReturnWhenHandRests(seen.Place));
        return !isBlind;
    }

    // Nothing moves under a drag, or between two clicks. Who moves or zooms the view himself has chosen this one.
    private IEnumerator ReturnWhenHandRests(Vector2 place)
    {
        for (double restsSince = Session.Clock.UnscaledTime; Session.Clock.UnscaledTime - restsSince < InputManager.SecondsUntilTip; )
        {
            yield return null;
            if (camera.CameraBeingDragged || InputManager.ZoomUnits != 0)
            {
                Left = null;
                yield break;
            }
            if (PressRouter.Instance.Press is not null || UI_TutorManager.Instance.IsTutoring())
                restsSince = Session.Clock.UnscaledTime;
        }
        // A button may have led to another place.
        GoesBack &= camera.Shows(place, 0.2f);
        yield return Return();
    }

    private IEnumerator Return()
    {
        if (!Game.InLevelOrHome || Left is not { } own)
            yield break;
        NoteMove();
        backAt = seenSince + SecondsBack;
        camera.CameraView(own.Zoom, SecondsBack);
        if (GoesBack)
            camera.SwoopTo(own.Place.X, own.Place.Y);
        else
            Left = own with { Place = camera.Position2D };
        while (IsOnItsWay)
            yield return null;
        Left = null;
    }
}
