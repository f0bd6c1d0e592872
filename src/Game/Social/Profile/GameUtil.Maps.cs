namespace Zuvivi.Social;

// The home map's size, which once changed.
public static partial class GameUtil
{
    private sealed class Maps
    {
        public QVIndex Size;
    }

    /// <summary>By how much camps moved that were saved on the first home map of 36 by 45 cells.</summary>
    public static readonly QVIndex[] mapOffsets = [new(13, -2)];

    /// <summary>The home map's width and height in cells, once a home area was loaded.</summary>
    public static QVIndex mapDataSize
    {
        get => Session.Of<Maps>().Size;
        set => Session.Of<Maps>().Size = value;
    }
}
