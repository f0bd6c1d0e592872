namespace Zuvivi.Engine;

/// <summary>Lets the game play the sounds that controls ask for, with its own loudness and rules.</summary>
public static class UiSounds
{
    private sealed class State
    {
        public Action<string>? Player;
    }

    /// <summary>Plays a sound by its name; none for silence.</summary>
    public static Action<string>? Player
    {
        get => Session.Of<State>().Player;
        set => Session.Of<State>().Player = value;
    }

    internal static void Play([Names(ContentKind.Sound)] string? name)
    {
        if (!string.IsNullOrEmpty(name))
            Player?.Invoke(name);
    }
}
