namespace Zuvivi.Engine;

/// <summary>The folder that keeps what this player did. Everything a game writes lies in it.</summary>
public static class DataFolder
{
    private sealed class State : IDisposable
    {
        public string? Path;
        public bool IsTemporary;

        public void Dispose()
        {
            if (IsTemporary && Path is not null && Directory.Exists(Path))
                Directory.Delete(Path, recursive: true);
        }
    }

    private static State My => Session.Of<State>();

    /// <summary>The folder; it exists once it was asked for.</summary>
    public static string Path => My.Path ??= My.IsTemporary ? Directory.CreateTempSubdirectory("zuvivi-").FullName : Make(OfUser);

    private static string OfUser => System.IO.Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.Create), "ZuviviCamp");

    /// <summary>Keeps everything in another folder.</summary>
    public static void Use(string path) => My.Path = Make(path);

    /// <summary>Keeps everything in a new folder that goes with the session, for tests.</summary>
    public static void UseTemporary() => My.IsTemporary = true;

    private static string Make(string path) => Directory.CreateDirectory(path).FullName;
}
