namespace Zuvivi.Player;

// The game itself doesn't call these.
public sealed partial class QVPlayer
{
    public void IncrementRvChaliceCount()
    {
        ResetRvChaliceCount();
        if (rvChaliceWatchCount++ == 0)
            rvChaliceWatchTime = Since.Now.ToFileTimeUtc();
    }

    public void ForceResetChaliceCount() => rvChaliceWatchCount = 0;
}
