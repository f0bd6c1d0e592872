namespace Zuvivi.Engine;

public sealed partial class World
{
    private const float StepTime = 1 / 50f;
    private const int MostSteps = 5;
    private float stepsOwed;

    /// <summary>The very beginning of a frame: whoever has messages for the game hands them over.</summary>
    public event Action? FrameBegins;

    /// <summary>
    /// Runs one frame of the game's logic and lets it be drawn. The order of the steps is a promise to all components.
    /// </summary>
    /// <param name="seconds">How long the frame lasts.</param>
    public void RunFrame(float seconds)
    {
        var clock = Session.Clock;
        clock.NextFrame(seconds);

        Input.Sample();
        Touches.Dispatch();
        Guarded(FrameBegins, nameof(FrameBegins));

        StartNewcomers();
        frameCalls.Call(static c => c.CallFrame(), "OnFrame");

        stepsOwed = Math.Min(stepsOwed + clock.UnscaledFrameTime / StepTime, MostSteps);
        for (; stepsOwed >= 1; stepsOwed--)
            stepCalls.Call(static c => c.CallPhysicsStep(), "OnPhysicsStep");

        FrameContext.OfGame.Run();
        Tweener.Update();
        Routines.Update();
        SoundOutput.Update();

        lateCalls.Call(static c => c.CallLateFrame(), "OnLateFrame");

        UiLayout.Update();
        Stage.DrawFrame();
        Routines.AfterDrawing();

        RemoveTheDead();
        ChangeScene();
    }

    /// <summary>Tells everyone that the player looks at the game, or at something else.</summary>
    public void TellFocus(bool focused)
    {
        Application.HasFocus = focused;
        Tell(c => c.CallAppFocus(focused), "OnAppFocus");
        if (!focused)
            Preferences.SaveIfUsed();
    }

    /// <summary>Tells everyone that the game was suspended, or goes on.</summary>
    public void TellPause(bool paused)
    {
        Tell(c => c.CallAppPause(paused), "OnAppPause");
        if (paused)
            Preferences.SaveIfUsed();
    }

    /// <summary>Tells everyone that the game ends now.</summary>
    public void TellQuit()
    {
        Tell(c => c.CallAppQuit(), "OnAppQuit");
        Preferences.SaveIfUsed();
    }

    private void StartNewcomers()
    {
        for (int i = 0; i < newcomers.Count; i++)
        {
            var component = newcomers[i];
            if (component.IsStarted || !component.IsActive)
                continue;
            component.IsStarted = true;
            try
            {
                component.CallStarted();
            }
            catch (Exception error)
            {
                Report(error, $"{component}, OnStarted");
            }
        }
        newcomers.Clear();
    }

    private void Tell(Action<Component> call, string name)
    {
        foreach (var component in appListeners.ToArray())
        {
            if (!component.IsActive)
                continue;
            try
            {
                call(component);
            }
            catch (Exception error)
            {
                Report(error, $"{component}, {name}");
            }
        }
    }

    private void Guarded(Action? calls, string name)
    {
        if (calls is null)
            return;
        foreach (Action call in Delegate.EnumerateInvocationList(calls))
        {
            try
            {
                call();
            }
            catch (Exception error)
            {
                Report(error, name);
            }
        }
    }
}
