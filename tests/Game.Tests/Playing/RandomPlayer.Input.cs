namespace Zuvivi.Tests.Playing;

// Clicks, drags and keys.
internal sealed partial class RandomPlayer
{
    private static readonly Vector3 itemMiddle = new(0, 0.2f, 0);

    private readonly Dictionary<string, int> clicks = [];

    private Vector2 AnyPixel => new(random.Next(Screen.Width), random.Next(Screen.Height));

    private void ClickControl()
    {
        if (NextControl() is { } pixel)
            Click(pixel);
    }

    private void DoubleClickControl()
    {
        if (NextControl() is { } pixel)
            DoubleClick(pixel);
    }

    private void DragControl() => Drag(NextControl() ?? AnyPixel, AnyPixel);

    private void ClickAnywhere() => Click(AnyPixel);

    private void DragAnywhere() => Drag(AnyPixel, AnyPixel);

    private void ClickItem()
    {
        if (NextItem() is { } item)
            Click(PixelOf(item), item.GetTemplateName);
    }

    private void DoubleClickItem()
    {
        if (NextItem() is { } item)
            DoubleClick(PixelOf(item), item.GetTemplateName);
    }

    /// <summary>Mostly onto another of its kind, which may merge them.</summary>
    private void DragItem()
    {
        var items = VisibleItems().FindAll(static item => item.IsInADraggableState());
        if (items.Count == 0)
            return;
        var item = Any(items);
        var alike = items.FindAll(other => other != item && other.Definition == item.Definition);
        if (
            alike.FindAll(one => alike.Exists(other => other != one && Vector2.Distance(one.Position2D, other.Position2D) < 1.2f)) is
            { Count: > 0 } paired
        )
            alike = paired;
        Drag(
            PixelOf(item),
            alike.Count > 0 && Chance(0.7) ? PixelOf(Any(alike))
                : Chance(0.5) ? PixelOf(Any(items))
                : AnyPixel,
            item.GetTemplateName
        );
    }

    private void TurnWheel()
    {
        int notches = random.Next(-6, 5);
        Note($"wheel {notches}");
        hand.MoveTo(Vector2.Lerp(AnyPixel, AnyPixel, 0.5f), 1);
        hand.Turn(notches);
    }

    private void Escape()
    {
        Note("Escape");
        hand.Type(Key.Escape);
    }

    private void PressOtherKey()
    {
        var key = Any(Enum.GetValues<Key>());
        var button = Any([InputButton.Right, InputButton.Middle]);
        Note($"{key} with the {button} button held");
        Input.Feed(InputEvent.Down(hand.At, button));
        hand.Type(key);
        Input.Feed(InputEvent.Up(hand.At, button));
    }

    private void TypeText()
    {
        string text = Any(["Moss", "", "  ", "n3", "-1", "{[b]\"\\", "苔の庭🙂", new string('W', 300)]);
        Note($"type {text}");
        hand.Type(text);
        hand.Type(Key.Enter);
    }

    private void Click(Vector2 pixel, string item = "")
    {
        if (!MayPress(pixel, "click", item))
            return;
        hand.Press(pixel);
        if (Chance(0.01))
            Choose((3, Escape), (3, () => Pass(3)), (1, JumpClock));
        hand.Release();
    }

    private void DoubleClick(Vector2 pixel, string item = "")
    {
        Click(pixel, item);
        Click(pixel, item);
    }

    private void Drag(Vector2 from, Vector2 to, string item = "")
    {
        if (!MayPress(from, $"drag to {to.X:0},{to.Y:0}", item))
            return;
        hand.Press(from);
        hand.MoveTo(to, 6);
        if (Chance(0.04))
            Choose((3, Escape), (1, Disturb));
        hand.Wait(1);
        hand.Release();
    }

    /// <summary>Notes what is about to be pressed. The button that deletes the player's data is never pressed.</summary>
    private bool MayPress(Vector2 pixel, string how, string item)
    {
        var control = Touches.HitAt(pixel);
        if (control is { Name: "Delete" } && control.GetAbove<Modal_Settings>() is not null)
            return false;
        string name = control is null ? item : NameOf(control);
        clicks[name] = clicks.GetValueOrDefault(name) + 1;
        isSelling |= name.Contains("Sell", StringComparison.Ordinal);
        Note($"{how} {name} at {pixel.X:0},{pixel.Y:0}");
        return true;
    }

    /// <summary>Where a control takes clicks; the more often one was clicked, the less likely it is chosen.</summary>
    private Vector2? NextControl()
    {
        var cameras = World.Current.FindAll<Camera>().FindAll(static camera => camera.Target is null);
        foreach (var area in World.Current.FindAll<HitArea>().OrderBy(area => Reluctance(NameOf(area.Object))))
        {
            var middle = area.Area.Center;
            if (
                cameras.Where(camera => (camera.LayerMask & 1 << area.Object.Layer) != 0).MaxBy(static camera => camera.Order)
                is not { } camera
            )
                continue;
            var point = camera.WorldToScreen(area.Object.PointToWorld(new Vector3(middle.X, middle.Y, 0)));
            var pixel = new Vector2(point.X, point.Y);
            if (IsOnScreen(pixel) && Touches.HitAt(pixel) == area.Object)
                return pixel;
        }
        return null;
    }

    private DrawnObject? NextItem() =>
        VisibleItems().DistinctBy(item => (item.GetTemplateName, random.Next(2))).MinBy(item => Reluctance(item.GetTemplateName));

    private double Reluctance(string name) => -Math.Log(1 - random.NextDouble()) * Math.Pow(1 + clicks.GetValueOrDefault(name), 1.5);

    private static List<DrawnObject> VisibleItems() =>
        Game.GameState == GameStateID.InLevel && Camera.Main is not null
            ? DrawnObject
                .GetAllDrawnObjects()
                .FindAll(static item => item.Exists() && (!item.InFog || item.IsFogArea) && IsOnScreen(PixelOf(item)))
            : [];

    private static Vector2 PixelOf(DrawnObject item) => ScriptedHand.PixelOf(new Vector3(item.Position2D, 0) + itemMiddle);

    private static bool IsOnScreen(Vector2 pixel) => new Rect(0, 0, Screen.Width, Screen.Height).Contains(pixel);

    private static string NameOf(SceneObject control) => $"{control.GetAbove<PopupUIBase>()?.Name}:{control.Parent?.Name}/{control.Name}";
}
