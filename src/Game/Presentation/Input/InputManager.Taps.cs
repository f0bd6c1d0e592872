namespace Zuvivi.Presentation;

// Taps on things of the world that aren't items.
public static partial class InputManager
{
    internal const float k_screenInchesToInitiateObjectDrag = 0.1f;

    internal const float TapSeconds = 0.6f;

    private sealed class Taps
    {
        public readonly Timer Timer = new(TapSeconds);
        public SceneObject? Pressed;
        public SceneObject? LastTapped;
        public Vector2 PressPoint;
        public bool WasDown;
    }

    /// <summary>The press has moved too far for a tap.</summary>
    public static bool MouseFingerMovementIsDrag =>
        Session.Of<Taps>() is var my
        && (MainActionDown || my.WasDown)
        && ScreenToInches(Vector2.Distance(MouseFingerPosition, my.PressPoint)) > k_screenInchesToInitiateObjectDrag;

    public static void UpdateSceneObjectTaps()
    {
        var my = Session.Of<Taps>();
        my.Timer.Update(Session.Clock.FrameTime);
        if (MainActionDown && !my.WasDown)
            my.PressPoint = MouseFingerPosition;
        FollowPress(my);
        my.WasDown = MainActionDown;
    }

    private static void FollowPress(Taps my)
    {
        if (UI_HasPriority || m_fingerCount > 1)
        {
            Forget(my);
            return;
        }
        var pressed = my.Pressed.OrNone();
        if (IsDown(KeyInputID.MainAction) && SceneObjectUnderCursor is { } under)
        {
            if (InputJustPressed(KeyInputID.MainAction))
            {
                my.Timer.Reset();
                my.Pressed = under;
            }
            else if (under == pressed)
            {
                ListenerOf(under)?.On_SceneObject_Held();
            }
            else
            {
                Forget(my);
            }
        }
        else if (InputJustReleased(KeyInputID.MainAction) && pressed is not null)
        {
            Release(my, pressed);
        }
        else
        {
            if (SceneObjectUnderCursor is { } hovered)
                ListenerOf(hovered)?.On_SceneObject_Hovered();
            Forget(my);
        }
    }

    private static void Release(Taps my, SceneObject pressed)
    {
        ListenerOf(pressed)?.On_SceneObject_Released();
        if (my.Timer.Done || MouseFingerMovementIsDrag)
            return;
        if (my.LastTapped.OrNone() == pressed)
        {
            ListenerOf(pressed)?.On_SceneObject_DoubleTapped();
            Forget(my);
        }
        else
        {
            ListenerOf(pressed)?.On_SceneObject_Tapped();
            my.LastTapped = pressed;
        }
        my.Timer.Reset();
    }

    private static void Forget(Taps my)
    {
        my.Pressed = null;
        if (my.Timer.Done)
            my.LastTapped = null;
    }

    private static ISceneObjectInputListener? ListenerOf(SceneObject thing)
    {
        // An indexed loop: this runs every frame, and an enumerator would allocate.
        var components = thing.Components;
        for (int i = 0; i < components.Count; i++)
            if (components[i] is ISceneObjectInputListener listener)
                return listener;
        return null;
    }
}
