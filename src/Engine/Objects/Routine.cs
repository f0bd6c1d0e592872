using System.Collections;

namespace Zuvivi.Engine;

/// <summary>An operation that completes later, such as an asynchronous load.</summary>
public interface IPending
{
    bool IsDone { get; }
}

/// <summary>What a routine can yield, besides null (the next frame), another routine and an <see cref="IPending"/>.</summary>
public sealed class Wait
{
    /// <summary>Goes on after this frame is drawn.</summary>
    public static readonly Wait EndOfFrame = new();

    /// <summary>Goes on in the next frame.</summary>
    public static readonly Wait NextFrame = new();

    private Wait() { }

    internal float Time { get; private init; }

    internal bool IsUnscaled { get; private init; }

    internal Func<bool>? Condition { get; private init; }

    /// <summary>Seconds of game time: it never ends while time stands still.</summary>
    public static Wait Seconds(float seconds) => new() { Time = seconds };

    public static Wait UnscaledSeconds(float seconds) => new() { Time = seconds, IsUnscaled = true };

    public static Wait Until(Func<bool> condition) => new() { Condition = condition };
}

/// <summary>A coroutine: it runs over several frames, for as long as its owner lives.</summary>
public sealed class Routine : IPending
{
    private readonly Stack<IEnumerator> steps = new();
    private object? waitsFor;
    private int nextFrame;
    private double until;

    internal Routine(Component owner, IEnumerator first)
    {
        Owner = owner;
        steps.Push(first);
    }

    public bool IsDone { get; private set; }

    /// <summary>The error that ended it, if one did.</summary>
    public Exception? Error { get; private set; }

    internal Component Owner { get; }

    internal IEnumerable<IEnumerator> Steps => steps;

    internal bool WaitsForEndOfFrame => ReferenceEquals(waitsFor, Wait.EndOfFrame);

    public void Stop()
    {
        if (IsDone)
            return;
        IsDone = true;
        Owner.Routines?.Remove(this);
        while (steps.TryPop(out var step))
            (step as IDisposable)?.Dispose();
    }

    /// <summary>Goes on at once if it waits for a time to pass.</summary>
    public void SkipWait()
    {
        if (!IsDone && waitsFor is Wait { Time: > 0 })
            Step(Session.Clock);
    }

    internal void Update(Clock clock)
    {
        if (IsDone || clock.FrameCount < nextFrame)
            return;
        switch (waitsFor)
        {
            case Wait { Condition: { } condition } when !Ask(condition):
            case Wait { IsUnscaled: true } when clock.UnscaledTime < until:
            case Wait { IsUnscaled: false } when clock.GameTime < until:
            case IPending { IsDone: false }:
                return;
            case Routine { Error: { } error }:
                End(error);
                return;
        }
        Step(clock);
    }

    internal void Step(Clock clock)
    {
        waitsFor = null;
        try
        {
            while (!IsDone)
            {
                var step = steps.Peek();
                if (!step.MoveNext())
                {
                    if (IsDone)
                        return;
                    steps.Pop();
                    (step as IDisposable)?.Dispose();
                    if (steps.Count > 0)
                        continue;
                    Stop();
                    return;
                }
                if (IsDone)
                    return;
                if (step.Current is IEnumerator inner)
                {
                    steps.Push(inner);
                    continue;
                }
                waitsFor = step.Current;
                nextFrame = clock.FrameCount + 1;
                if (waitsFor is Wait wait)
                    until = (wait.IsUnscaled ? clock.UnscaledTime : clock.GameTime) + wait.Time;
                // Completed operations don't wait, so a chain of finished loads doesn't cost a frame each.
                if (waitsFor is IPending { IsDone: true } and not Routine { Error: not null })
                    continue;
                return;
            }
        }
        catch (Exception error)
        {
            World.Current.Report(error, $"a routine of {Owner}");
            End(error);
        }
    }

    private bool Ask(Func<bool> condition)
    {
        try
        {
            return condition();
        }
        catch (Exception error)
        {
            World.Current.Report(error, $"a routine of {Owner}");
            End(error);
            return false;
        }
    }

    private void End(Exception error)
    {
        Error = error;
        Stop();
    }
}

/// <summary>All routines of a game, in the order in which they were started.</summary>
internal sealed class RoutineRunner
{
    private readonly List<Routine> running = [];

    public int Count => running.Count;

    public IEnumerable<IEnumerator> Steps => running.SelectMany(static routine => routine.Steps);

    public Routine Start(Component owner, IEnumerator steps)
    {
        var routine = new Routine(owner, steps);
        if (!owner.Exists())
        {
            routine.Stop();
            return routine;
        }
        (owner.Routines ??= []).Add(routine);
        routine.Step(Session.Clock);
        if (!routine.IsDone)
            running.Add(routine);
        return routine;
    }

    public void Update()
    {
        var clock = Session.Clock;
        int count = running.Count;
        for (int i = 0; i < count; i++)
            if (!running[i].WaitsForEndOfFrame)
                running[i].Update(clock);
        Compact();
    }

    public void AfterDrawing()
    {
        var clock = Session.Clock;
        int count = running.Count;
        for (int i = 0; i < count; i++)
            if (running[i].WaitsForEndOfFrame && !running[i].IsDone)
                running[i].Step(clock);
        Compact();
    }

    private void Compact()
    {
        int kept = 0;
        for (int i = 0; i < running.Count; i++)
            if (!running[i].IsDone)
                running[kept++] = running[i];
        running.RemoveRange(kept, running.Count - kept);
    }
}
