namespace Zuvivi.Player;

/// <summary>The home map's size, which once changed.</summary>
internal static class HomeMap
{
    /// <summary>By how much camps moved that were saved on the first home map of 36 by 45 cells.</summary>
    public static readonly QVIndex[] Offsets = [new(13, -2)];

    /// <summary>Its width and height in cells, once a home area was loaded.</summary>
    public static QVIndex Size
    {
        get => Session.Of<State>().Size;
        set => Session.Of<State>().Size = value;
    }

    private sealed class State
    {
        public QVIndex Size;
    }
}
