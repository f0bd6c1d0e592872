namespace Zuvivi.Persistence;

/// <summary>Lets only one running game use the saves: two would overwrite each other's progress.</summary>
public static class SaveLock
{
    private static State My => Session.Of<State>();

    /// <summary>True when this game has the saves, or gets them now.</summary>
    public static bool TryTake()
    {
        try
        {
            // The system releases the lock when the process ends, even in a crash.
            My.File ??= new FileStream(Path.Combine(DataFolder.Path, "saves.lock"), FileMode.OpenOrCreate, FileAccess.Read, FileShare.None);
            return true;
        }
        catch (IOException)
        {
            return false;
        }
    }

    /// <summary>Takes the saves, or fails.</summary>
    public static void Take()
    {
        if (!TryTake())
            throw new SavesInUseException();
    }

    private sealed class State : IDisposable
    {
        public FileStream? File;

        public void Dispose() => File?.Dispose();
    }
}
