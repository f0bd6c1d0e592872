namespace Zuvivi.Desktop;

/// <summary>Keeps a second program off the same player's folder: each would write over what the other saved.</summary>
internal static class DataClaim
{
    private const int BusyOnUnix = 11, BusyOnMac = 35, BusyOnWindows = unchecked((int)0x80070020);

    /// <summary>Holds the folder until the returned stream is closed.</summary>
    /// <param name="folder">Another folder than the player's own, or none.</param>
    /// <exception cref="HostFailure">Another program holds it, or nothing can be written there.</exception>
    public static IDisposable Take(string? folder)
    {
        try
        {
            if (folder is not null)
                DataFolder.Use(folder);
            return new FileStream(Path.Combine(DataFolder.Path, "running.lock"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
        }
        catch (IOException error) when (error.HResult is BusyOnUnix or BusyOnMac or BusyOnWindows)
        {
            throw new HostFailure("Zuvivi Camp is running already.", error.Message);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            throw new HostFailure("Zuvivi Camp can't write to its folder, so nothing you do would be kept.", error.Message);
        }
    }
}
