namespace Zuvivi.Persistence;

// The game itself doesn't call these.
public abstract partial class QVSyncManager
{
    public static bool EnableSingleWalletTransaction => true;

    public T GetGameState<T>(string fileId)
        where T : QVSyncObject, new()
    {
        if (_gameState.GetFile(fileId) is T exact)
            return exact;
        var copy = new T();
        copy.Copy(_gameState.GetFile(fileId));
        return copy;
    }

    public void ResetUpdateTimer() { }

    /// <summary>One command for each action of a batch, or null when an action has no command.</summary>
    public static List<ISyncCommand>? GenerateServerActionListFromSnapshot(QVSyncAction batch)
    {
        var commands = batch.Payload.ConvertAll(action => CreateServerAction(action.ServerActionType, action.Patch ?? []));
        return commands.Contains(null) ? null : commands.ConvertAll(command => command!);
    }
}
