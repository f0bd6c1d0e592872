using SDL;

namespace Zuvivi.Tests;

/// <summary>The system's events as the game gets them, on a display with two pixels to a point.</summary>
public sealed class SdlInputTests
{
    private readonly SdlInput input = new() { Density = 2 };
    private readonly Session session = new(1, new ManualClock());
    private Session.Scope scope;

    [SetUp]
    public void Enter()
    {
        scope = session.Enter();
        Screen.Resize(2000, 1000, 2);
    }

    [TearDown]
    public void Leave()
    {
        scope.Dispose();
        session.Dispose();
    }

    [Test]
    public void PointsBecomePixelsFromTheBottom()
    {
        var press = new SDL_Event { type = (uint)SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN };
        (press.button.button, press.button.down, press.button.x, press.button.y) = (1, true, 100, 50);
        var release = press;
        (release.type, release.button.down) = ((uint)SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP, false);
        Take(press, release);
        Assert.That((Input.Pointer, Input.WasPressed(), Input.WasReleased()), Is.EqualTo((new Vector2(200, 900), true, true)));
    }

    [Test]
    public void AFingerIsATouchAndNoClick()
    {
        var touch = new SDL_Event { type = (uint)SDL_EventType.SDL_EVENT_FINGER_DOWN };
        (touch.tfinger.x, touch.tfinger.y, touch.tfinger.fingerID) = (0.25f, 0.25f, (SDL_FingerID)7);
        Take(touch);
        Assert.That(Input.GetTouch(0), Is.EqualTo(new Touch(7, new Vector2(500, 750), TouchPhase.Began)));
        Assert.That((Input.TouchCount, Input.WasPressed()), Is.EqualTo((1, false)));
    }

    [Test]
    public void ListsFollowTheFingersWhereTheSystemSaysSo()
    {
        var turn = new SDL_Event { type = (uint)SDL_EventType.SDL_EVENT_MOUSE_WHEEL };
        (turn.wheel.y, turn.wheel.direction) = (1, SDL_MouseWheelDirection.SDL_MOUSEWHEEL_FLIPPED);
        Take(turn);
        Assert.That(Input.Wheel, Is.EqualTo(1));
    }

    [TestCase(SDL_Keycode.SDLK_A, Key.A)]
    [TestCase(SDL_Keycode.SDLK_9, Key.Digit9)]
    [TestCase(SDL_Keycode.SDLK_F12, Key.F12)]
    [TestCase(SDL_Keycode.SDLK_KP_ENTER, Key.Enter)]
    public void SdlKeysMapToEngineKeys(SDL_Keycode code, Key key)
    {
        var press = new SDL_Event { type = (uint)SDL_EventType.SDL_EVENT_KEY_DOWN };
        press.key.key = code;
        Take(press);
        Assert.That(Input.WasKeyPressed(key), Is.True);
    }

    private void Take(params SDL_Event[] events)
    {
        foreach (var happened in events)
            Assert.That(input.Take(happened), Is.True);
        World.Current.RunFrame(1 / 60f);
    }
}
