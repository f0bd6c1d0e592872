namespace Zuvivi.Engine;

public sealed partial class World
{
    private const float StepTime = 1 / 50f;
    private const int MostSteps = 5;
    private float stepsOwed;

    /// <summary>Raised when the frame's input is known, before it goes to the widgets.</summary>
    public event Action? InputRead;

    /// <summary>Raised at the very start of a frame, for delivering queued messages.</summary>
    public event Action? FrameBegins;

    /// <summary>Runs one frame of logic and drawing. Components rely on the order of the steps.</summary>
    /// <param name="seconds">How long the frame lasts.</param>
    public void RunFrame(float seconds)
    {
        var clock = Session.Clock;
        clock.NextFrame(seconds);

        Input.Sample();
        Guarded(InputRead, nameof(InputRead));
        Application.HadFocus = Application.HasFocus;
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

    /// <summary>Notifies all components that the window gained or lost the focus.</summary>
    public void TellFocus(bool focused)
    {
        Application.HasFocus = focused;
        Tell(c => c.CallAppFocus(focused), "OnAppFocus");
        if (!focused)
            Preferences.SaveIfUsed();
    }

    /// <summary>Notifies all components that the game was suspended or resumed.</summary>
    public void TellPause(bool paused)
    {
        Tell(c => c.CallAppPause(paused), "OnAppPause");
        if (paused)
            Preferences.SaveIfUsed();
    }

    /// <summary>Notifies all components that the game is quitting.</summary>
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
