namespace Zuvivi.Player;

// The game itself doesn't call these.
public sealed partial class BuffImproveInfo
{
    /// <summary>The same as <see cref="CheckTimeTypeAndOver"/>: true while it runs.</summary>
    public bool IsInValid => CheckTimeTypeAndOver();
}
