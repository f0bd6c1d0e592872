using Files = System.Collections.Generic.OrderedDictionary<string, Zuvivi.Foundation.QVSyncObject>;

namespace Zuvivi.Persistence;

/// <summary>The current content of every saved file, in memory.</summary>
public sealed partial class QVMutableSnapshot
{
    private readonly Files _fileData = [];

    public IReadOnlyCollection<string> fileNames => _fileData.Keys;

    public bool IsEmpty => _fileData.Count == 0;

    public bool ConsumeAction(QVSyncAction action) => action.Execute(_fileData);

    /// <summary>The file itself, not a copy; an empty object of its own when there is none.</summary>
    public QVSyncObject GetFile(string fileId) => _fileData.GetValueOrDefault(fileId) ?? new QVSyncObject();

    public void Clear() => _fileData.Clear();

    public void Print() =>
        Session.Log.Info(SyncJson.Write(_fileData.ToDictionary(file => file.Key, file => (object?)file.Value.DeepCopy())));
}
