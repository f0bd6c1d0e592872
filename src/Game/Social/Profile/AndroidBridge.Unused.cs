namespace Zuvivi.Social;

// The game itself doesn't call these.
public sealed partial class AndroidBridge
{
    public void LogDebug(string str) { }
}
