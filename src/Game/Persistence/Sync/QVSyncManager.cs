namespace Zuvivi.Persistence;

/// <summary>
/// Holds the saved files in memory and sends their changes to the store. It stops permanently on the first non-transient error, and
/// notifies its subscribers.
/// </summary>
public abstract partial class QVSyncManager
{
    public const float CONNECTION_TIMEOUT_WARNING = 8;
    public const float CONNECTION_TIMEOUT_ERROR = 11;
    public const float CONNECTION_TIMEOUT_AUTO_RECONNECT = 3;
    public const float CONNECTION_TIMEOUT_RETHROW = 5;

    protected readonly QVMutableSnapshot _gameState = new();
    private Component? host;
    private UpdateStatus _updateStatus;
    private ErrorStatus _errorStatus;
    private bool _isConnected = true;

    /// <summary>A command waits too long for its answer (true), or got it (false).</summary>
    public event Action<bool>? OnConnectionWarningEvent;

    /// <summary>The store doesn't answer: "CNX_TIMEOUT", "CNX_WAITING" or "CNX_GIVEUP".</summary>
    public event Action<string>? OnConnectionErrorEvent;

    /// <summary>The manager has stopped, with a code and a message.</summary>
    public event Action<string, string>? OnSyncErrorEvent;

    /// <summary>The single manager, or null.</summary>
    public static QVSyncManager? Instance => My.Instance;

    /// <summary>Records go through the manager into the database; otherwise they are save files.</summary>
    public static bool IsEnabled => My.IsEnabled;

    public bool IsConnected => _isConnected && _updateStatus == UpdateStatus.Ok;

    /// <summary>Changes wait that the store hasn't taken yet.</summary>
    public bool HasPending => _pendingSnapshots.Count > 0;

    public string ErrorCode => _errorStatus.code ?? "";

    public string ErrorMessage => _errorStatus.message ?? "";

    private static State My => Session.Of<State>();

    public static void SetEnabled(bool value) => My.IsEnabled = value;

    public static void CreateInstance(QVSyncManager manager, Component host)
    {
        My.Instance = manager;
        manager.Start(host);
    }

    public void Start(Component host)
    {
        this.host = host;
        DoStart();
        if (_updateTask is not null)
            Telemetry.Track("qvsync_startup_failed");
        else
            _updateTask = host.StartRoutine(Update());
    }

    /// <summary>Opens the store.</summary>
    protected abstract void DoStart();

    /// <summary>Begins to open the store anew; <see cref="SetConnected"/> tells when it is open.</summary>
    protected abstract void DoReconnect();

    /// <summary>Executes a command and calls back exactly once.</summary>
    protected abstract void ExecuteSyncCommand(ISyncCommand command, Action<ResponseStatus, ErrorStatus> callback);

    /// <summary>Fills the files in memory from the store.</summary>
    public abstract void LoadGameState(Action<bool>? callback);

    /// <summary>Writes every stored file to the log.</summary>
    public abstract void QueryAllData();

    /// <summary>Empties the files in memory; a store empties itself as well.</summary>
    public virtual void ClearAllData() => _gameState.Clear();

    /// <summary>Changes the files in memory at once. Unless it is offline, the batch then goes on to the store.</summary>
    public bool ApplyActionToGameState(QVSyncAction action, Action<bool>? flushRequest = null)
    {
        if (!_gameState.ConsumeAction(action))
        {
            ThrowInternalError("ACTION_FAILED", "Failed to consume a sync action: " + action.syncType);
            return false;
        }
        if (_gameState.IsEmpty)
        {
            ThrowInternalError("EMPTY_GAMESTATE", "Game state is empty after applying action: " + action.syncType);
            return false;
        }
        if (action.syncType is SyncType.Asynchronous or SyncType.Synchronous)
            _pendingSnapshots.Add(action);
        if (action.syncType == SyncType.Synchronous)
            Flush(SyncType.Synchronous, result => flushRequest?.Invoke(result));
        return true;
    }

    public bool ApplyActionToGameState(SyncType syncType, SyncAction action) => ApplyActionToGameState(new QVSyncAction(syncType, action));

    /// <summary>The file itself, not a copy; an empty object when there is none.</summary>
    public QVSyncObject GetGameSyncFile(string fileId) => _gameState.GetFile(fileId);

    public string[] GetFilenames() => [.. _gameState.fileNames];

    public void Reconnect() => DoReconnect();

    public static bool CanPackServerActions(SyncCommandType a, SyncCommandType b) => a == b && a != SyncCommandType.sequence;

    /// <summary>Stops the manager. It throws nothing; its subscribers hear of it in the next frame.</summary>
    public void ThrowInternalError(string code, string message) => Fail(new ErrorStatus(code, message), true);

    protected void SetConnected() => _isConnected = true;

    private void Fail(ErrorStatus error, bool isReported = false)
    {
        _updateStatus = UpdateStatus.Error;
        _errorStatus = error;
        if (isReported)
            QVSaveLoad.Steps.Report(error.code);
    }

    private sealed class State : IDisposable
    {
        public QVSyncManager? Instance;
        public bool IsEnabled;
        public bool IsProtecting = true;

        public void Dispose() => (Instance as IDisposable)?.Dispose();
    }
}
