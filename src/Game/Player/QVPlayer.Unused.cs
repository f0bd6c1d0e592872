namespace Zuvivi.Player;

// Members of the agreed interface that the game itself doesn't use.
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
