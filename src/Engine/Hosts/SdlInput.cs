using SDL;

namespace Zuvivi.Engine;

/// <summary>Translates SDL events into input events: points become pixels, and the origin moves to the bottom.</summary>
internal sealed class SdlInput
{
    /// <summary>Pixels to a point of the window.</summary>
    public float Density { get; set; } = 1;

    /// <summary>Passes an event on. False when it isn't about input.</summary>
    public bool Take(in SDL_Event e)
    {
        switch (e.Type)
        {
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                Input.Feed(InputEvent.Move(Pixels(e.motion.x, e.motion.y)));
                return true;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN or SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP:
                InputButton? button = e.button.Button switch
                {
                    SDLButton.SDL_BUTTON_LEFT => InputButton.Left,
                    SDLButton.SDL_BUTTON_RIGHT => InputButton.Right,
                    SDLButton.SDL_BUTTON_MIDDLE => InputButton.Middle,
                    _ => null,
                };
                if (button is { } known)
                {
                    var at = Pixels(e.button.x, e.button.y);
                    Input.Feed(e.button.down ? InputEvent.Down(at, known) : InputEvent.Up(at, known));
                }
                return true;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                // Turned already where the player's system has content follow the fingers.
                Input.Feed(new InputEvent(InputKind.Wheel, new Vector2(e.wheel.x, e.wheel.y)));
                return true;
            case SDL_EventType.SDL_EVENT_FINGER_DOWN:
                return Finger(InputKind.TouchDown, e.tfinger);
            case SDL_EventType.SDL_EVENT_FINGER_MOTION:
                return Finger(InputKind.TouchMoved, e.tfinger);
            case SDL_EventType.SDL_EVENT_FINGER_UP:
                return Finger(InputKind.TouchUp, e.tfinger);
            case SDL_EventType.SDL_EVENT_FINGER_CANCELED:
                return Finger(InputKind.TouchCancelled, e.tfinger);
            case SDL_EventType.SDL_EVENT_KEY_DOWN:
                if (SdlKeys.Find(e.key.key) is not Key.None and var pressed)
                    Input.Feed(InputEvent.Press(pressed) with { Number = e.key.repeat ? 1 : 0 });
                return true;
            case SDL_EventType.SDL_EVENT_KEY_UP:
                if (SdlKeys.Find(e.key.key) is not Key.None and var released)
                    Input.Feed(InputEvent.Release(released));
                return true;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT:
                Input.Feed(InputEvent.Type(e.text.GetText() ?? ""));
                return true;
            case SDL_EventType.SDL_EVENT_TEXT_EDITING:
                Input.Feed(new InputEvent(InputKind.Composition, Text: e.edit.GetText()));
                return true;
            default:
                return false;
        }
    }

    private Vector2 Pixels(float x, float y) => new(x * Density, Screen.Height - y * Density);

    private static bool Finger(InputKind kind, in SDL_TouchFingerEvent finger)
    {
        var at = new Vector2(finger.x * Screen.Width, (1 - finger.y) * Screen.Height);
        Input.Feed(InputEvent.Touch(kind, (long)finger.fingerID, at));
        return true;
    }
}
