/*
 * Carries the ids of files to clear, as key-value pairs.
 */
namespace Zuvivi.Persistence;

/// <summary>Deletes files.</summary>
public sealed record ClearFileServerAction(QVKeyValuePair[] Data) : ISyncCommand
{
    public SyncCommandType ActionID => SyncCommandType.clear_file;
}
