using Files = System.Collections.Generic.OrderedDictionary<string, Zuvivi.Foundation.QVSyncObject>;

namespace Zuvivi.Persistence;

// A journal of actions, for a developer who hunts a fault in saving. The game itself keeps none.
public sealed partial class QVSyncAction
{
    private const int MostEntries = 30;

    private static QVSyncObject Copy(Files files)
    {
        var copy = new QVSyncObject();
        foreach (var (fileId, content) in files)
            copy.TakeOver(fileId, new QVSyncObject(content));
        return copy;
    }

    /// <summary>Stands for the sending of batches among the journal's actions.</summary>
    public sealed class FakeSyncAction_Push(QVSyncObject payload, bool isFlush) : SyncAction("Payload", payload)
    {
        public override string Name => isFlush ? "__flush__" : "__push__";
    }
}
