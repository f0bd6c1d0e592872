using System.Globalization;

namespace Zuvivi.Tests.App;

/// <summary>Tells the game a date in the server's place, until the services answer again.</summary>
internal static class ServerDate
{
    public static void Tell(DateTime now)
    {
        NetworkHelper.TryExecuteWithServerTime();
        NetworkHelper.Instance.OnGetServerTimeSuccess(
            new DateTimeOffset(now, TimeSpan.Zero).ToUnixTimeMilliseconds().ToString(CultureInfo.InvariantCulture)
        );
    }
}
