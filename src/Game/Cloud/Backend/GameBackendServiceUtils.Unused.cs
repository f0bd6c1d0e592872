namespace Zuvivi.Cloud;

// Members of the agreed interface that the game itself doesn't use.
public static partial class GameBackendServiceUtils
{
    public static IPersistencyService GetLocalDBProvider() => QVServices.GetDB;

    public static string? GetGameSparksDeviceAuthPlayerID() => Stored("gamesparksPlayerID");

    public static string? GetStoredDeviceID() => Stored("gamesparksDeviceID");

    public static string GetPlatform() => "android";
}
