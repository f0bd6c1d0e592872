namespace Zuvivi.Player;

// Members of the agreed interface that the game itself doesn't use.
public sealed partial class BuffImproveInfo
{
    /// <summary>The same as <see cref="CheckTimeTypeAndOver"/>: true while it runs.</summary>
    public bool IsInValid => CheckTimeTypeAndOver();
}
