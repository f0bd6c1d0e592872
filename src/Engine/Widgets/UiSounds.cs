namespace Zuvivi.Engine;

/// <summary>The hook through which the game plays the controls' sounds, with its own volume and rules.</summary>
public static class UiSounds
{
    private sealed class State
    {
        public Action<string>? Player;
    }

    /// <summary>Plays a sound by its name; null for silence.</summary>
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
