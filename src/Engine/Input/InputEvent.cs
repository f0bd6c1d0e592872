namespace Zuvivi.Engine;

public enum InputButton
{
    Left,
    Right,
    Middle,
}

/// <summary>The type of an input event.</summary>
public enum InputKind
{
    PointerMoved,
    ButtonDown,
    ButtonUp,
    Wheel,
    TouchDown,
    TouchMoved,
    TouchUp,
    TouchCancelled,
    KeyDown,
    KeyUp,
    Text,
    Composition,
}

/// <summary>One input event, from a device or a script.</summary>
/// <param name="At">Screen pixels from the bottom left; for the wheel, notches.</param>
/// <param name="Number">A touch's id; 1 for a key that repeats because it is held.</param>
public readonly record struct InputEvent(
    InputKind Kind,
    Vector2 At = default,
    InputButton Button = default,
    long Number = 0,
    Key Key = default,
    string? Text = null
)
{
    public static InputEvent Move(Vector2 to) => new(InputKind.PointerMoved, to);

    public static InputEvent Down(Vector2 at, InputButton button = InputButton.Left) => new(InputKind.ButtonDown, at, button);

    public static InputEvent Up(Vector2 at, InputButton button = InputButton.Left) => new(InputKind.ButtonUp, at, button);

    public static InputEvent Turn(float notches) => new(InputKind.Wheel, new Vector2(0, notches));

    public static InputEvent Press(Key key) => new(InputKind.KeyDown, Key: key);

    public static InputEvent Release(Key key) => new(InputKind.KeyUp, Key: key);

    public static InputEvent Type(string text) => new(InputKind.Text, Text: text);

    public static InputEvent Touch(InputKind kind, long id, Vector2 at) => new(kind, at, Number: id);
}
