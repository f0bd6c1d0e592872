using System.Globalization;
using System.Reflection;
using Zuvivi.Publisher;

namespace Zuvivi.App;

/// <summary>Opens the publisher's services that come with the game, for this session.</summary>
public static class OwnServices
{
    /// <summary>Where the authored files of the services lie.</summary>
    private static readonly string contentFolder = Path.Combine(AppContext.BaseDirectory, "content", "services");

    public static PublisherServices Open()
    {
        var clock = Session.Clock;
        var log = Session.Log;
        return new PublisherServices(new ServiceSetup
        {
            Folder = DataFolder.Path,
            Content = file => SafeFile.ReadText(Path.Combine(contentFolder, file)),
            Time = new SessionTime(clock),
            Frame = () => clock.FrameCount,
            Log = log.Info,
            Report = log.Error,
            Country = CountryOf(AppSettings.CurrentLocale),
            BuiltOn = clock is ManualClock ? default : BuildDate(),
        });
    }

    private static string CountryOf(string locale) => locale.Split('_') is [_, { Length: 2 } country] ? country : "US";

    // Copies keep a file's date or get a later one, and an honest clock is never behind either.
    private static DateTime BuildDate() => typeof(OwnServices).Assembly.GetCustomAttributes<AssemblyMetadataAttribute>()
        .FirstOrDefault(fact => fact.Key == "BuildDate")?.Value is { } date
        ? DateTime.Parse(date, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal)
        : default;
}
