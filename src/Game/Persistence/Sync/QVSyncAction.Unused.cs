/*
 * Records actions as numbered journal entries, with a copy of the game state when one is given, in
 * a queue that belongs to the session.
 */
using Files = System.Collections.Generic.OrderedDictionary<string, Zuvivi.Foundation.QVSyncObject>;

namespace Zuvivi.Persistence;

// The game itself doesn't call these.
public sealed partial class QVSyncAction
{
    public bool IsWalletTransaction => false;

    public static Queue<QVSyncObject> JsonFileQueue => My.Journal;

    public static void WriteToLog(int counter, IReadOnlyList<SyncAction> actions, Files? gameState, SyncType syncType)
    {
        var entry = new QVSyncObject();
        entry.SetValue("Count", counter);
        if (gameState is not null)
            entry.TakeOver("GameState", Copy(gameState));
        // The index keeps two actions of the same name apart: the second one, offline, gets the
        // key 1_, its name, then _offline.
        for (int i = 0; i < actions.Count; i++)
            entry.TakeOver($"{i}_{actions[i].Name}{(syncType == SyncType.Offline ? "_offline" : "")}", Copy(actions[i].Patch ?? []));
        JsonFileQueue.Enqueue(entry);
        // The 31st entry pushes out the oldest.
        if (JsonFileQueue.Count > MostEntries)
            JsonFileQueue.Dequeue();
    }

    public static void LogPushToJsonFileQueue(QVSyncObject payload, bool isFlush) { }
}
