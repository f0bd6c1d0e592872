/*
 * Gathers changes to saved files and applies them, in order, to the files in memory. Execute
 * checks the batch, then hands each patch to ApplyAction, which replaces, empties or patches the
 * target files according to the action's kind. The manager's packing also uses ApplyPatch to merge
 * waiting patches, so a change there affects both memory and what is sent to the store. The
 * counter and the journal's queue come from the session's state, not from static fields.
 */
using Files = System.Collections.Generic.OrderedDictionary<string, Zuvivi.Foundation.QVSyncObject>;

namespace Zuvivi.Persistence;

/// <summary>A batch of changes to saved files that belong together.</summary>
public sealed partial class QVSyncAction(SyncType syncType)
{
    public QVSyncAction(SyncType syncType, SyncAction action)
        : this(syncType) => Add(action);

    public List<SyncAction> Payload { get; } = [];

    public SyncType syncType { get; set; } = syncType;

    /// <summary>Set once it has been executed.</summary>
    public bool _isConsumed { get; private set; }

    /// <summary>How many batches this run has tried to execute.</summary>
    public static uint _action_counter
    {
        get => My.Counter;
        private set => My.Counter = value;
    }

    private static State My => Session.Of<State>();

    public void Add(SyncAction action) => Payload.Add(action);

    /// <summary>Applies the batch to the files in memory, once. What was applied before a refusal stays applied.</summary>
    public bool Execute(Files gameState)
    {
        if (_isConsumed)
            return ThrowSyncException("ALREADY_CONSUMED", "Tried to execute a sync action that was already consumed!");
        if (Payload.Count == 0)
            return ThrowSyncException("EMPTY_ACTION", "Tried to execute an empty sync action!");
        // Counted before any patch is applied, so a batch refused further down counts, but a
        // consumed or empty one doesn't.
        _action_counter++;
        foreach (var action in Payload)
        {
            if (action.Patch is null)
                return ThrowSyncException("NULL_PATCH", "Failed to apply action: patch is null!");
            // An offline batch carries on after a rejected action and still ends as consumed. Any
            // other stops here and stays unconsumed. A null patch stops both kinds.
            if (!ApplyAction(action.ServerActionType, action.Patch, gameState) && syncType != SyncType.Offline)
                return ThrowSyncException("ACTION_FAILED", "Failed to apply action, action was rejected: " + action.ServerActionType);
        }
        _isConsumed = true;
        return true;
    }

    public static bool ApplyAction(SyncCommandType actionType, Files source, Files target)
    {
        switch (actionType)
        {
            case SyncCommandType.save:
                foreach (var (fileId, content) in source)
                {
                    // Checked file by file, so files earlier in the same patch have already been
                    // replaced when this one is refused.
                    if (QVSyncManager.WouldEmptyProtectedFile(fileId, content))
                    {
                        Session.Log.Error("Detected a save action that would clear a protected file: " + fileId);
                        QVSaveLoad.Steps.Report("ploss_apply");
                        return false;
                    }
                    // Stores the object itself, so the batch and the game state share it until a
                    // patch puts a changed copy in its place.
                    target[fileId] = content;
                }
                return true;
            case SyncCommandType.clear_file:
                // Just the ids matter here; the patch's contents are ignored, and an unknown id
                // gains an empty file.
                foreach (string fileId in source.Keys)
                    target[fileId] = new QVSyncObject();
                return true;
            case SyncCommandType.patch or SyncCommandType.unsafe_patch:
                ApplyPatch(source, target);
                return true;
            default:
                Session.Log.Error("Unhandled action type: " + actionType);
                return false;
        }
    }

    public static void ApplyPatch(Files source, Files target)
    {
        foreach (var (fileId, patch) in source)
        {
            // A copy: a batch that still waits for the store may hold the same object.
            var content = target.TryGetValue(fileId, out var known) ? new QVSyncObject(known) : new QVSyncObject();
            content.ApplyPatch(patch);
            target[fileId] = content;
        }
    }

    /// <summary>Logs a refusal. It throws nothing; the caller gives up.</summary>
    public static bool ThrowSyncException(string code, string message)
    {
        Session.Log.Error($"sync_exception={code}, message={message}");
        return false;
    }

    private sealed class State
    {
        public readonly Queue<QVSyncObject> Journal = [];
        public uint Counter;
    }
}
