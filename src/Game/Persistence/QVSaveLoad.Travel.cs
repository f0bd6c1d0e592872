namespace Zuvivi.Persistence;

// What goes with the garden to another computer.
public static partial class QVSaveLoad
{
    /// <summary>The records that a copy of the garden doesn't hold under their file id, each with the reason. All others travel whole.</summary>
    internal static IReadOnlyDictionary<string, string> Staying { get; } =
        new Dictionary<string, string>
        {
            [SETTINGS] = "a document of its own holds what the player has chosen; the performance mode is the computer's",
            [LocalRecorder.FileId] = "shown tips are the computer's; the mails in it are a section of their own",
            [MONSTERS] = "the document of the camp holds it whole",
            [OBJECT_STATES] = "the document of the player's data holds it whole",
            [UserModalPlayer] = "the profile is rebuilt from the copy's summary",
        };

    internal static IEnumerable<string> Travelling => dataTypes.Keys.Except(Staying.Keys);

    /// <summary>The records that only a newer game knows. They stay as they came, and travel on.</summary>
    internal static IEnumerable<string> OfNewerGames => Stored.Where(static fileId => !IsKnownFileId(fileId));

    /// <summary>The levels whose statistics are saved here.</summary>
    internal static IEnumerable<string> LevelsWithStats =>
        Stored
            .Where(static fileId => IsKnownFileId(fileId) && fileId.EndsWith(StatsEnding, StringComparison.Ordinal))
            .Select(static fileId => fileId[..^StatsEnding.Length]);

    private static string[] Stored => QVSyncManager.Instance?.GetFilenames() ?? [];

    /// <summary>A record as it is now, in the form of the save database; empty when there is none.</summary>
    internal static QVSyncObject ExportNow(string fileId)
    {
        if (Array.Find(essentials, entry => entry.FileId == fileId).Make is { } make)
            return ((ISyncObject)make()).Export();
        if (Unwritten(fileId) is { } unwritten)
            return ((ISyncObject)unwritten).Export();
        if (QVSyncManager.IsEnabled)
            return QVSyncManager.Instance?.GetGameSyncFile(fileId) ?? new();
        return
            localManager.HasBinaryFile(fileId)
            && localManager.LoadBinaryData(fileId) is { } bytes
            && Deserialize(bytes, fileId) is ISyncObject record
            ? record.Export()
            : new();
    }
}
