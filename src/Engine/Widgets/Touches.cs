namespace Zuvivi.Engine;

/// <summary>
/// Gives touches to the topmost widget under them, among those on the layers that may receive any. The world gets what
/// no widget takes.
/// </summary>
public static partial class Touches
{
    private const double DoubleClickTime = 0.35;

    /// <summary>The state of one pointer: a finger or the mouse.</summary>
    private sealed class Hand
    {
        public long Id;
        public Vector2 At;
        public Vector2 From;
        public SceneObject? Pressed;
        public SceneObject? Dragged;
        public bool IsDown;
        public bool HasMoved;
        public bool MayClick;
        public bool IsSeen;
    }

    private sealed class State
    {
        public readonly List<HitArea> Areas = [];
        public readonly List<Hand> Hands = [];
        public readonly Stack<Hand> Spare = new();
        public readonly Hand Mouse = new() { Id = -1 };
        public SceneObject? Hovered;
        public SceneObject? Focused;
        public SceneObject? LastTouched;
        public SceneObject? LastClicked;
        public double LastClickTime;
        public int ReceiverMask = Layers.All;
        public Vector2 Point;
        public double IgnoredAt = double.NegativeInfinity;
        public bool IgnoresClicks;
    }

    private static State My => Session.Of<State>();

    /// <summary>One bit for each layer whose widgets get touches; 0 switches the interface off.</summary>
    public static int ReceiverMask
    {
        get => My.ReceiverMask;
        set => My.ReceiverMask = value;
    }

    /// <summary>True when the pointer is over a widget that takes touches, or is holding one down.</summary>
    public static bool IsOverUi => Hovered is not null || ActiveCount > 0;

    /// <summary>The object under the pointer that would take a touch.</summary>
    public static SceneObject? Hovered => My.Hovered.OrNone();

    /// <summary>Fingers, and the mouse, that hold a widget down.</summary>
    public static int ActiveCount
    {
        get
        {
            var my = My;
            int count = my.Mouse.Pressed.Exists() ? 1 : 0;
            foreach (var hand in my.Hands)
                if (hand.Pressed.Exists())
                    count++;
            return count;
        }
    }

    /// <summary>The position of the pointer whose event is being dispatched, in screen pixels.</summary>
    public static Vector2 Point => My.Point;

    /// <summary>The object that was pressed last. It can be cleared.</summary>
    public static SceneObject? LastTouched
    {
        get => My.LastTouched.OrNone();
        set => My.LastTouched = value;
    }

    /// <summary>The object that has the keyboard focus.</summary>
    public static SceneObject? Focused
    {
        get => My.Focused.OrNone();
        set
        {
            var my = My;
            if (my.Focused == value)
                return;
            var before = my.Focused;
            my.Focused = value;
            Tell(before, static handler => handler.OnUiFocus(false));
            Tell(value, static handler => handler.OnUiFocus(true));
        }
    }

    /// <summary>The object that would take a touch at a pixel of the screen now.</summary>
    /// <param name="ignores">Says of which objects it looks below.</param>
    public static SceneObject? HitAt(Vector2 pixel, Predicate<SceneObject>? ignores = null)
    {
        var my = My;
        if (my.ReceiverMask == 0)
            return null;
        UiLayout.Settle();
        HitArea? top = null;
        long topRank = long.MinValue;
        foreach (var area in my.Areas)
        {
            if ((my.ReceiverMask & 1 << area.Object.Layer) == 0)
                continue;
            var panel = area.Widget?.Panel;
            var camera = panel is null ? Camera.Main : panel.Root?.Camera ?? Camera.Main;
            if (camera is null || !camera.IsActive)
                continue;
            var world = camera.ScreenToWorld(pixel);
            var point = new Vector2(world.X, world.Y);
            if (!area.Contains(point) || panel is { Clip: { IsSet: true } clip } && !clip.Area.Contains(point))
                continue;
            long rank = (long)camera.Order << 32 | (uint)area.Queue;
            if (rank < topRank || ignores?.Invoke(area.Object) == true)
                continue;
            (top, topRank) = (area, rank);
        }
        return top?.Object;
    }

    /// <summary>A press of this frame does nothing: it was meant for what lay there before.</summary>
    public static void IgnorePress() => My.IgnoredAt = Session.Clock.UnscaledTime;

    /// <summary>Widgets still hear presses and drags.</summary>
    public static bool IgnoresClicks
    {
        set => My.IgnoresClicks = value;
    }

    /// <summary>What is being pressed is let go without a click.</summary>
    public static void LetGo()
    {
        var my = My;
        foreach (var hand in my.Hands.Prepend(my.Mouse))
        {
            Tell(hand.Pressed, static handler => handler.OnUiPress(false));
            (hand.Pressed, hand.MayClick) = (null, false);
        }
    }

    internal static void Join(HitArea area) => My.Areas.Add(area);

    internal static void Leave(HitArea area) => My.Areas.Remove(area);

    internal static bool IsPressed(SceneObject thing)
    {
        var my = My;
        if (my.Mouse.Pressed == thing)
            return true;
        foreach (var hand in my.Hands)
            if (hand.Pressed == thing)
                return true;
        return false;
    }
}
