namespace Zuvivi.Tests.Playing;

// Real clicks and drags on the board: the hand moves the view there, and sees what covers an item.
internal sealed partial class SensiblePlayer
{
    private const float ScreenEdge = 0.1f;
    private const float SecondTapSeconds = 0.5f;

    // Parts of an item's width and height, counted from its middle: where a player would click, the likeliest first.
    private static readonly Vector2[] spots =
    [
        new(0, 0),
        new(0, -0.4f),
        new(0, 0.4f),
        new(-0.4f, 0),
        new(0.4f, 0),
        new(0, -0.8f),
        new(0, 0.8f),
        new(-0.7f, -0.5f),
        new(0.7f, -0.5f),
        new(-0.7f, 0.5f),
        new(0.7f, 0.5f),
    ];

    private (DrawnObject Item, float Seconds)? lastTap;

    private static CameraManager View => CameraManager.Instance!;

    private static DrawnObject? Held => MasterObjectMover.Instance.ActiveObject;

    private void Tap(DrawnObject item)
    {
        if (month is null || FindOnScreen(item) is not { } pixel)
        {
            if (Game.InAwayLevel)
                Note($"clicks {item.GetTemplateName} on {Name(item.m_metaCell)}");
            item.Select();
            item.Tapped();
            item.LetGo();
            return;
        }
        Life.Count("taps by hand");
        // A late second click only lets go of the item.
        if (Held == item && !(lastTap is var (last, then) && last == item && Seconds - then < SecondTapSeconds))
            Hand.Tap(pixel);
        Hand.Tap(pixel);
        lastTap = (item, Seconds);
    }

    private void Tap(Component_FogArea area)
    {
        if (month is null || area.m_drawnObject.OrNone() is not { } sign)
            area.Tapped();
        else
            Tap(sign);
    }

    /// <returns>False when the hand can't do it.</returns>
    private bool DragByHand(DrawnObject item, Vector2 to)
    {
        float zoom = View.Zoom;
        ShowBoth(item, to);
        for (int tries = 0; tries < 3 && item.Exists() && FindOnScreen(item, mayMove: false) is { } pixel; tries++)
        {
            Hand.Press(pixel);
            if (Held == item)
            {
                // The item keeps its place under the hand; an elf's aim is what lies under the hand itself.
                var grip = item.RequiresCellPlacement ? pixel - ScriptedHand.PixelOf(item.Root.Position with { Z = 0 }) : default;
                // The view follows an item that is held at the edge of the screen.
                for (float end = Seconds + 10; !IsWellInside(to) && Seconds < end; )
                    Hand.MoveTo(
                        Vector2.Clamp(
                            ScriptedHand.PixelOf(new Vector3(to, 0)),
                            Vector2.One,
                            new Vector2(Screen.Width - 2, Screen.Height - 2)
                        ),
                        1
                    );
                var goal = ScriptedHand.PixelOf(new Vector3(to, 0)) + grip;
                if (!item.RequiresCellPlacement && Board.GetCell(to.X, to.Y)?.m_occupant.OrNone() is { } work)
                    goal = SpotOn(work) ?? goal;
                Hand.MoveTo(goal, 8);
                Hand.Wait(1);
                Hand.Release();
                while (View.Zoom > zoom * 1.1f && TurnWheel(1)) { }
                Life.Count("drags by hand");
                return true;
            }
            Life.Miss($"{Held?.GetTemplateName ?? "nothing"} grabbed instead of {item.GetTemplateName}");
            Hand.Release();
            Settle(0.1f);
        }
        return false;
    }

    /// <summary>Moves the view, and zooms out if need be, until an item and the place for it are well inside the screen, or else the item alone.</summary>
    private void ShowBoth(DrawnObject item, Vector2 to)
    {
        for (int tries = 0; tries < 12; tries++)
        {
            if (IsShown())
                return;
            LookAt(new Vector3((item.Position2D + to) / 2, 0));
            if (!IsShown() && !TurnWheel(-1))
                break;
        }
        LookAt(item.Position3D);

        bool IsShown() =>
            IsWellInside(item.Position2D) && IsWellInside(to) && Touches.HitAt(ScriptedHand.PixelOf(item.DrawnCenter)) is null;
    }

    private bool TurnWheel(int notches)
    {
        float before = View.Zoom;
        Hand.Turn(notches);
        return View.Zoom != before;
    }

    private static bool IsWellInside(Vector2 place) =>
        ScriptedHand.PixelOf(new Vector3(place, 0)) is var at
        && new Rect(
            Screen.Width * ScreenEdge,
            Screen.Height * ScreenEdge,
            Screen.Width * (1 - 2 * ScreenEdge),
            Screen.Height * (1 - 2 * ScreenEdge)
        ).Contains(at);

    /// <summary>Where a click hits the item. What walks or flies by is given time to pass.</summary>
    private Vector2? FindOnScreen(DrawnObject item, bool mayMove = true)
    {
        for (int tries = 0; tries < 5 && item.Exists(); tries++)
        {
            if (SpotOn(item) is { } pixel)
                return pixel;
            if (mayMove && tries == 0)
                LookAt(item.DrawnCenter);
            else
                Settle(0.2f);
        }
        if (item.Exists())
        {
            var middle = ScriptedHand.PixelOf(item.DrawnCenter);
            Life.Miss(
                $"{item.GetTemplateName} in {Game.CurrentLevelID} behind {Touches.HitAt(middle)?.Name ?? Globals.GetObjectUnderScreenPoint((int)middle.X, (int)middle.Y)?.GetTemplateName ?? "nothing"}"
            );
        }
        return null;
    }

    /// <summary>A pixel on which a click hits an item as the screen stands, if there is one.</summary>
    private static Vector2? SpotOn(DrawnObject item)
    {
        var reach = new Vector2(item.HalfWidth, item.HalfHeight);
        foreach (var spot in spots)
            if (
                ScriptedHand.PixelOf(item.DrawnCenter + new Vector3(spot * reach, 0)) is var pixel
                && IsOpen(pixel)
                && Globals.GetObjectUnderScreenPoint((int)pixel.X, (int)pixel.Y) == item
            )
                return pixel;
        return null;

        static bool IsOpen(Vector2 pixel) =>
            pixel.X > Screen.Width * 0.04f
            && pixel.X < Screen.Width * 0.96f
            && pixel.Y > Screen.Height * 0.04f
            && pixel.Y < Screen.Height * 0.96f
            && Touches.HitAt(pixel) is null;
    }
}
