using System.Runtime;
using System.Threading;

namespace Zuvivi.Desktop;

/// <summary>Has the runtime note which methods a start needs, and prepare them on another processor at the next start.</summary>
internal static class StartProfile
{
    public const string FileName = "start.profile";

    /// <summary>Plays the last profile of the data folder, and records a new one until the first level shows.</summary>
    public static void Begin()
    {
        ProfileOptimization.SetProfileRoot(DataFolder.Path);
        ProfileOptimization.StartProfile(FileName);
        World.Current.FrameBegins += EndOnceLoaded;
    }

    private static void EndOnceLoaded()
    {
        if (Game.GameState != GameStateID.InLevel)
            return;
        World.Current.FrameBegins -= EndOnceLoaded;
        // Writes the file, which the program's end waits for.
        new Thread(static () => ProfileOptimization.StartProfile(null)) { Name = "Start profile" }.Start();
    }
}
