namespace Zuvivi.Foundation;

// Members of the agreed interface that the game itself doesn't use.
public sealed partial class NorvikSdkListener
{
    public static void ClearOnAdEvent() => My.OnAdEvent = null;
}
