/*
 * Turns waiting batches into commands for the store. The actions of all batches are walked in
 * order and gathered into one set of files, which becomes a command when the next action can't
 * join it. Saves hand over the file objects, while the other kinds are serialised to JSON text
 * first. If several commands result, the sender wraps them in a single sequence.
 */
using Files = System.Collections.Generic.OrderedDictionary<string, Zuvivi.Foundation.QVSyncObject>;

namespace Zuvivi.Persistence;

// From batches to the fewest commands.
public abstract partial class QVSyncManager
{
    /// <summary>
    /// Runs of equal kind become one command for all files they touch. A later replacement of a file takes the place of an
    /// earlier one; merged, they would bring back what was deleted in between.
    /// </summary>
    internal static List<ISyncCommand>? GeneratePackedServerActionListFromSnapshotList(IEnumerable<QVSyncAction> batches)
    {
        var commands = new List<ISyncCommand>();
        var merged = new Files();
        var current = SyncCommandType.Undefined;
        foreach (var action in batches.SelectMany(batch => batch.Payload))
        {
            var type = action.ServerActionType;
            // One unusable action voids the whole list, so the caller never sends just a part of
            // the changes.
            if (type == SyncCommandType.Undefined || action.Patch is null)
                return null;
            if (!CanPackServerActions(type, current))
            {
                // Closing the old run first keeps the commands in the actions' order: save, save,
                // patch becomes a save and then a patch.
                if (!Finish())
                    return null;
                // A new object instead of Clear, because a save command just made was given the
                // old one.
                merged = [];
                current = type;
            }
            if (type is SyncCommandType.save or SyncCommandType.clear_file)
            {
                foreach (var (fileId, content) in action.Patch)
                    merged[fileId] = content;
            }
            else
            {
                // Merges into copies, so the batches' own patches stay as they were and can be
                // packed again after a failed send.
                QVSyncAction.ApplyPatch(action.Patch, merged);
            }
        }
        return Finish() ? commands : null;

        bool Finish()
        {
            // No files, no command: the list can end up empty, which Send treats as an error.
            if (merged.Count == 0)
                return true;
            if (CreateServerAction(current, merged) is not { } command)
                return false;
            commands.Add(command);
            return true;
        }
    }

    private static ISyncCommand? CreateServerAction(SyncCommandType type, Files patch) =>
        type switch
        {
            SyncCommandType.save => new SaveServerAction(patch),
            SyncCommandType.patch => new PatchServerAction(SerializePatchToKeyValuePairs(patch)),
            SyncCommandType.unsafe_patch => new UnsafePatchServerAction(SerializePatchToKeyValuePairs(patch)),
            SyncCommandType.clear_file => new ClearFileServerAction(SerializePatchToKeyValuePairs(patch)),
            _ => null,
        };

    private static QVKeyValuePair[] SerializePatchToKeyValuePairs(Files patch) =>
        [.. patch.Select(file => new QVKeyValuePair(file.Key, file.Value.WriteToJson()))];

    private static SequenceServerAction CreateSequenceServerAction(List<ISyncCommand> commands) =>
        new(commands.Index().ToDictionary(entry => IntToString.Get(entry.Index), entry => entry.Item));
}
