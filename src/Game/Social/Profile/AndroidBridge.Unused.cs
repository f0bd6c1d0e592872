namespace Zuvivi.Social;

// Members of the agreed interface that the game itself doesn't use.
public sealed partial class AndroidBridge
{
    public void LogDebug(string str)
    {
    }
}
