namespace Zuvivi.Cloud;

// The game itself doesn't call these.
public static partial class GameBackendServiceUtils
{
    public static IPersistencyService GetLocalDBProvider() => QVServices.GetDB;

    public static string? GetGameSparksDeviceAuthPlayerID() => Stored("gamesparksPlayerID");

    public static string? GetStoredDeviceID() => Stored("gamesparksDeviceID");

    public static string GetPlatform() => "android";
}
