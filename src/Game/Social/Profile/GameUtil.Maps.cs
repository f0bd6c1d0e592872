namespace Zuvivi.Social;

// The home map's size.
public static partial class GameUtil
{
    public static readonly QVIndex[] mapOffsets = HomeMap.Offsets;

    public static QVIndex mapDataSize
    {
        get => HomeMap.Size;
        set => HomeMap.Size = value;
    }
}
