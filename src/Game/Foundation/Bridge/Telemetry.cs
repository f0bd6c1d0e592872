namespace Zuvivi.Foundation;

/// <summary>Events that lower rooms report. Analytics adds the player's fields and sends them.</summary>
internal static class Telemetry
{
    /// <summary>The game hands it over when it starts. Before, nothing is sent.</summary>
    public static Action<string, string?[]> Sender
    {
        set => Session.Of<State>().Send = value;
    }

    public static void Track(string name, params string?[] texts) => Session.Of<State>().Send(name, texts);

    private sealed class State
    {
        public Action<string, string?[]> Send = static (_, _) => { };
    }
}
