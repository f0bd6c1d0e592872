using System.Collections;

namespace Zuvivi.DevTools;

/// <summary>Runs commands such as "finish 12; clock +3d" one after the other, each once a level or a visited camp has loaded.</summary>
public sealed class CommandScript
{
    private readonly IEnumerator steps;
    private readonly Action<string> print;
    private readonly Action<string>? refused;

    /// <summary>Parses all commands first, so that a typo in the last one leaves the game unchanged.</summary>
    /// <exception cref="CommandException">A command is unknown, or its arguments don't fit.</exception>
    public CommandScript(string text, Action<string> print, Action<string>? refused = null)
    {
        (this.print, this.refused) = (print, refused);
        steps = Run([.. text.Split(';', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries).Select(Command.Parse)]);
    }

    public bool IsDone { get; private set; }

    /// <summary>Why a command refused. The commands behind it were not run.</summary>
    public string? Failure { get; private set; }

    public void Start() => World.Current.FrameBegins += Step;

    private void Step()
    {
        // An unexpected exception is reported by the frame; the next step then finds the script ended.
        try
        {
            IsDone = !steps.MoveNext();
        }
        catch (CommandException refusal)
        {
            (IsDone, Failure) = (true, refusal.Message);
            refused?.Invoke(refusal.Message);
        }
        catch (Exception error)
        {
            Failure = error.Message;
            throw;
        }
        if (IsDone)
            World.Current.FrameBegins -= Step;
    }

    private IEnumerator Run(Func<object?>[] commands)
    {
        foreach (var command in commands)
        {
            while (Game.GameState is not (GameStateID.InLevel or GameStateID.InFriendCamp))
                yield return null;
            object? result = command();
            if (result is string text)
                print(text);
            while (result is IEnumerator routine && routine.MoveNext())
                yield return null;
            yield return null;
        }
    }
}
