namespace Zuvivi.Publisher;

/// <summary>An account's file in the copy folder, which another computer may write too. Used by the main and the writing thread.</summary>
internal sealed class CopyFile(string folder, string account)
{
    /// <summary>Terms that tell the player what is wrong.</summary>
    public const string Gone = "Services/Copy/Gone", Unwritable = "Services/Copy/Unwritable", Damaged = "Services/Copy/Damaged";

    private readonly Lock gate = new();
    private readonly string path = Path.Combine(folder, account + AccountCopy.Extension);
    private (DateTime Time, long Length) seen;
    private AccountCopy? content;
    private volatile string problem = "";

    public string Folder => folder;

    /// <summary>What went wrong last, as a term; empty while all is well.</summary>
    public string Problem => problem;

    /// <summary>The file's copy, when it is further along than this, or as far and newer.</summary>
    public AccountCopy? ReadIfAheadOf(CopyProgress progress)
    {
        lock (gate)
            return Look() && content is { Progress: var found } copy && (found.IsAheadOf(progress) || found.IsNewerThan(progress)) ? copy : null;
    }

    /// <summary>Writes a copy, unless the file is further along or can't be read: such a file is left alone.</summary>
    public void Write(AccountCopy copy)
    {
        lock (gate)
        {
            if (!Look() || !copy.IsWhole || content?.Progress.IsAheadOf(copy.Progress) == true)
                return;
            try
            {
                copy.Write(path);
                (seen, content, problem) = (Stamp(), copy, "");
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException)
            {
                problem = Unwritable;
            }
        }
    }

    private (DateTime, long) Stamp() => new FileInfo(path) is { Exists: true } file ? (file.LastWriteTimeUtc, file.Length) : default;

    // Reads the file when it has changed. False when it can't be used.
    private bool Look()
    {
        string found;
        try
        {
            var stamp = Stamp();
            if (stamp != seen)
                (content, seen) = (stamp == default ? null : AccountCopy.Read(path), stamp);
            found = !Directory.Exists(folder) ? Gone : stamp != default && content is null ? Damaged : "";
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            found = Damaged;
        }
        // Only a write shows that the folder is writable again.
        if (found.Length > 0 || problem != Unwritable)
            problem = found;
        return found.Length == 0;
    }
}
