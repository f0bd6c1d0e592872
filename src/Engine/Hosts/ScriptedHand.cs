namespace Zuvivi.Engine;

/// <summary>
/// Scripted pointer and keyboard input, spread over as many frames as a player would take. It aims at world points and widgets, and
/// runs the frames itself.
/// </summary>
public sealed class ScriptedHand(Action runFrame)
{
    private const int Finger = 1;

    private bool isDown;

    public ScriptedHand()
        : this(() => World.Current.RunFrame(1 / 60f)) { }

    /// <summary>Sends touches instead of mouse events.</summary>
    public bool IsFinger { get; init; }

    /// <summary>Where it is, in screen pixels from the bottom left.</summary>
    public Vector2 At { get; private set; }

    /// <summary>Where the screen shows an object: a widget's middle, or the place of anything else.</summary>
    public static Vector2 PixelOf(SceneObject thing)
    {
        var point = thing.Get<Widget>()?.WorldCenter ?? thing.Position;
        var cameras = Camera.InOrder;
        for (int i = cameras.Count - 1; i >= 0; i--)
            if ((cameras[i].LayerMask & 1 << thing.Layer) != 0 && cameras[i].Target is null)
                return Flat(cameras[i].WorldToScreen(point));
        throw new InvalidOperationException($"No camera sees {thing}.");
    }

    /// <summary>Where the screen shows a point of the world.</summary>
    public static Vector2 PixelOf(Vector3 point) =>
        Flat((Camera.Main ?? throw new InvalidOperationException("No camera shows the world.")).WorldToScreen(point));

    public void Tap(SceneObject thing) => Tap(PixelOf(thing));

    public void Tap(Vector3 point) => Tap(PixelOf(point));

    /// <summary>Presses and lets go, a few frames later as people do.</summary>
    public void Tap(Vector2 pixel)
    {
        Press(pixel);
        Wait(3);
        Release();
    }

    public void Drag(SceneObject from, SceneObject to, int frames = 15) => Drag(PixelOf(from), PixelOf(to), frames);

    public void Drag(Vector3 from, Vector3 to, int frames = 15) => Drag(PixelOf(from), PixelOf(to), frames);

    /// <summary>Presses, moves and releases.</summary>
    public void Drag(Vector2 from, Vector2 to, int frames = 15)
    {
        Press(from);
        MoveTo(to, frames);
        Wait(1);
        Release();
    }

    public void Press(SceneObject thing) => Press(PixelOf(thing));

    public void Press(Vector3 point) => Press(PixelOf(point));

    public void Press(Vector2 pixel)
    {
        // A mouse hovers before it presses.
        if (!IsFinger)
            MoveTo(pixel, 1);
        At = pixel;
        isDown = true;
        Input.Feed(IsFinger ? InputEvent.Touch(InputKind.TouchDown, Finger, pixel) : InputEvent.Down(pixel));
        runFrame();
    }

    public void MoveTo(SceneObject thing, int frames = 15) => MoveTo(PixelOf(thing), frames);

    public void MoveTo(Vector3 point, int frames = 15) => MoveTo(PixelOf(point), frames);

    /// <summary>Moves evenly, over so many frames.</summary>
    public void MoveTo(Vector2 pixel, int frames = 15)
    {
        var from = At;
        for (int i = 1; i <= frames; i++)
        {
            At = i == frames ? pixel : Vector2.Lerp(from, pixel, (float)i / frames);
            if (!IsFinger)
                Input.Feed(InputEvent.Move(At));
            else if (isDown)
                Input.Feed(InputEvent.Touch(InputKind.TouchMoved, Finger, At));
            runFrame();
        }
    }

    public void Release()
    {
        isDown = false;
        Input.Feed(IsFinger ? InputEvent.Touch(InputKind.TouchUp, Finger, At) : InputEvent.Up(At));
        runFrame();
    }

    /// <summary>Presses a key and lets go of it.</summary>
    public void Type(Key key)
    {
        Input.Feed(InputEvent.Press(key));
        runFrame();
        Input.Feed(InputEvent.Release(key));
        runFrame();
    }

    public void Type(string text)
    {
        Input.Feed(InputEvent.Type(text));
        runFrame();
    }

    /// <summary>Turns the wheel by so many notches, up positive.</summary>
    public void Turn(float notches)
    {
        Input.Feed(InputEvent.Turn(notches));
        runFrame();
    }

    public void Wait(int frames)
    {
        for (int i = 0; i < frames; i++)
            runFrame();
    }

    private static Vector2 Flat(Vector3 pixel) => new(pixel.X, pixel.Y);
}
