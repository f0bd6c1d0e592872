using Files = System.Collections.Generic.OrderedDictionary<string, Zuvivi.Persistence.QVSyncObject>;

namespace Zuvivi.Persistence;

// A journal of actions, for a developer who hunts a fault in saving. The game itself keeps none.
public sealed partial class QVSyncAction
{
    private const int MostEntries = 30;

    public static Queue<QVSyncObject> JsonFileQueue => My.Journal;

    public static void WriteToLog(int counter, IReadOnlyList<SyncAction> actions, Files? gameState, SyncType syncType)
    {
        var entry = new QVSyncObject();
        entry.SetValue("Count", counter);
        if (gameState is not null)
            entry.TakeOver("GameState", Copy(gameState));
        for (int i = 0; i < actions.Count; i++)
            entry.TakeOver($"{i}_{actions[i].Name}{(syncType == SyncType.Offline ? "_offline" : "")}", Copy(actions[i].Patch ?? []));
        JsonFileQueue.Enqueue(entry);
        if (JsonFileQueue.Count > MostEntries)
            JsonFileQueue.Dequeue();
    }

    private static QVSyncObject Copy(Files files)
    {
        var copy = new QVSyncObject();
        foreach (var (fileId, content) in files)
            copy.TakeOver(fileId, new QVSyncObject(content));
        return copy;
    }

    public static void LogPushToJsonFileQueue(QVSyncObject payload, bool isFlush)
    {
    }

    /// <summary>Stands for the sending of batches among the journal's actions.</summary>
    public sealed class FakeSyncAction_Push(QVSyncObject payload, bool isFlush) : SyncAction("Payload", payload)
    {
        public override string Name => isFlush ? "__flush__" : "__push__";
    }
}
