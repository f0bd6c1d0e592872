namespace Zuvivi.Persistence;

/// <summary>A cloud copy's files grouped by format, and the ids of those that can't be read.</summary>
public sealed record SplitSave(Dictionary<string, QVSyncObject> SyncObjects, Dictionary<string, byte[]?> ByteStreams, List<string> Damaged);
