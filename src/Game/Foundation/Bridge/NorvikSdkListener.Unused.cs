namespace Zuvivi.Foundation;

// The game itself doesn't call these.
public sealed partial class NorvikSdkListener
{
    public static void ClearOnAdEvent() => My.OnAdEvent = null;
}
