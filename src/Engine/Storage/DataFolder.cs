namespace Zuvivi.Engine;

/// <summary>The folder of the player's data. Everything the game writes lies in it.</summary>
public static class DataFolder
{
    private sealed class State : IDisposable
    {
        public string? Path;
        public bool IsTemporary;
        public string? Refused;
        public FileStream? Claim;

        public void Dispose()
        {
            Claim?.Dispose();
            if (!IsTemporary || Path is null)
                return;
            try
            {
                Directory.Delete(Path, recursive: true);
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException)
            {
                // The system clears its temporary folder by itself.
            }
        }
    }

    private static State My => Session.Of<State>();

    /// <summary>
    /// The folder; it exists and can be written. When the player's own can't, it is a temporary one: the game goes on,
    /// and <see cref="IsLasting"/> tells that nothing will be kept.
    /// </summary>
    public static string Path
    {
        get
        {
            var my = My;
            if (my.Path is null && !my.IsTemporary)
                Use(OfUser);
            return my.Path ??= Directory.CreateTempSubdirectory("zuvivi-").FullName;
        }
    }

    /// <summary>False when the folder is temporary and deleted with the session.</summary>
    public static bool IsLasting
    {
        get
        {
            _ = Path;
            return !My.IsTemporary;
        }
    }

    /// <summary>The folder that was asked for and can't be written; null when all is well.</summary>
    public static string? Refused
    {
        get
        {
            _ = Path;
            return My.Refused;
        }
    }

    private static string OfUser =>
        System.IO.Path.Combine(
            Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify),
            "ZuviviCamp"
        );

    /// <summary>Keeps everything in another folder.</summary>
    public static void Use(string path)
    {
        var my = My;
        try
        {
            my.Path = Directory.CreateDirectory(path).FullName;
            var probe = System.IO.Path.Combine(my.Path, $".probe-{Environment.ProcessId}");
            File.WriteAllBytes(probe, []);
            File.Delete(probe);
            (my.IsTemporary, my.Refused) = (false, null);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or ArgumentException or NotSupportedException)
        {
            Session.Log.Warning($"Nothing can be kept in {path}, so this game is forgotten when it ends: {e.Message}");
            my.Path = null;
            my.IsTemporary = true;
            my.Refused = path;
        }
    }

    /// <summary>Keeps everything in a new folder that goes with the session, for tests.</summary>
    public static void UseTemporary() => My.IsTemporary = true;

    /// <summary>Locks the folder for this process. False when another running game holds the lock.</summary>
    public static bool TryClaim()
    {
        var my = My;
        if (my.Claim is not null)
            return true;
        try
        {
            // Read access is enough for the lock, and works on a read-only file too.
            my.Claim = new FileStream(System.IO.Path.Combine(Path, "in-use"), FileMode.OpenOrCreate, FileAccess.Read, FileShare.None);
            return true;
        }
        catch (IOException)
        {
            return false;
        }
        catch (UnauthorizedAccessException)
        {
            throw new HostFailure($"Zuvivi Camp may not use the files in {Path}. Please check their permissions. What you did is kept.");
        }
    }
}
