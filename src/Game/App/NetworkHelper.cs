namespace Zuvivi.App;

/// <summary>The server's time, by which all daily and timed rules go.</summary>
[Pending]
public sealed partial class NetworkHelper : SingletonClass<NetworkHelper>
{
    public static DateTime ServerUtc => Session.Clock.UtcNow;

    /// <summary>True while the server's time is known.</summary>
    public static bool isGetServerSuccess => false;
}
