namespace Zuvivi.Cloud;

/// <summary>A cloud copy by the form of its files, and the ids of those that can't be read.</summary>
public sealed record SplitSave(Dictionary<string, QVSyncObject> SyncObjects, Dictionary<string, byte[]?> ByteStreams, List<string> Damaged);
