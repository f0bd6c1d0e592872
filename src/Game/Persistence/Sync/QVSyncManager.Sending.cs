using System.Collections;

namespace Zuvivi.Persistence;

// From the queue to the store.
public abstract partial class QVSyncManager
{
    private const double QuietSeconds = 2;
    private const double SecondsToNextTry = 3;

    private readonly List<QVSyncAction> _pendingSnapshots = [];
    private readonly Queue<Action<bool>> _flushRequests = [];
    private Routine? _updateTask;
    private double _disconnectionTime;
    private ReturnCode _returnCode;
    private double _lastSave;
    private int _tidyUps;
    private double _triedAt = double.NegativeInfinity;

    // What is written beside the frames: the first so many of the pending changes, which stay pending until they are on the disk.
    private (ISyncCommand Command, Task Work, int Count)? _underWay;

    private static double Now => Session.Clock.GameTime;

    public void Flush(Action<bool>? callback) => Flush(SyncType.Synchronous, callback);

    /// <summary>Sends what waits: at once, or soon when it is asynchronous.</summary>
    public void Flush(SyncType syncType, Action<bool>? callback)
    {
        if (syncType != SyncType.Asynchronous)
        {
            // A synchronous send completes inside this call, callback included.
            for (var send = Send(syncType, callback); send.MoveNext(); ) { }
        }
        else if (callback is not null)
        {
            _flushRequests.Enqueue(callback);
        }
    }

    /// <summary>Waits until everything is on the disk; false while the store has trouble.</summary>
    public bool TryWriteAll()
    {
        if (!HasPassingTrouble)
            Flush(static _ => { });
        return !HasPending;
    }

    private IEnumerator Send(SyncType syncType, Action<bool>? callback)
    {
        if (syncType == SyncType.Offline)
        {
            Session.Log.Info("-- QVSyncManager updated with syncType=Offline -- was this intentional?");
            callback?.Invoke(true);
            yield break;
        }
        FinishWrite();
        if (_pendingSnapshots.Count == 0)
        {
            callback?.Invoke(true);
            yield break;
        }
        var taken = _pendingSnapshots.GetRange(0, callback is null ? 1 : _pendingSnapshots.Count);
        _pendingSnapshots.RemoveRange(0, taken.Count);
        if (GeneratePackedServerActionListFromSnapshotList(taken) is not { Count: > 0 } commands)
        {
            ThrowInternalError("INVALID_SNAPSHOT", "Failed to generate server actions from the snapshot queue.");
            callback?.Invoke(false);
            yield break;
        }
        var command = commands.Count > 1 ? CreateSequenceServerAction(commands) : commands[0];
        while (true)
        {
            var answer = Push(command);
            if (syncType != SyncType.Synchronous)
            {
                for (var wait = WaitForAnswer(command, answer); wait.MoveNext(); )
                    yield return wait.Current;
            }
            _returnCode = answer.Code;
            if (answer.Code == ReturnCode.Success)
            {
                (_lastSave, _tidyUps) = (Now, 2);
                break;
            }
            // A synchronous send can't wait for a new connection: no time passes inside this call. The next one sends it again.
            if (answer.Code == ReturnCode.TIMEOUT && syncType == SyncType.Synchronous)
            {
                _pendingSnapshots.InsertRange(0, taken);
                callback?.Invoke(false);
                yield break;
            }
            if (answer.Code == ReturnCode.TIMEOUT)
            {
                _errorStatus = answer.Error;
                for (var reconnect = ReconnectAfterTimeout(); reconnect.MoveNext(); )
                    yield return reconnect.Current;
                continue;
            }
            if (answer.Error.isPassing)
                _pendingSnapshots.InsertRange(0, taken);
            Refuse(answer.Error);
            callback?.Invoke(false);
            yield break;
        }
        callback?.Invoke(true);
    }

    private void Refuse(ErrorStatus error)
    {
        _triedAt = Session.Clock.UnscaledTime;
        if (error.isPassing)
            JoinPending();
        else
            Fail(error);
    }

    // Each file's newest state is enough, however long the trouble lasts.
    private void JoinPending()
    {
        var newest = new OrderedDictionary<string, SyncAction>();
        foreach (var action in _pendingSnapshots.SelectMany(static batch => batch.Payload))
        {
            foreach (var (fileId, content) in action.Patch ?? [])
                newest[fileId] = action is SyncAction_ClearFile ? action : SyncAction_ReplaceFile.Loaded(fileId, content);
        }
        var joined = new QVSyncAction(SyncType.Asynchronous);
        joined.Payload.AddRange(newest.Values.OrderBy(static action => action.ServerActionType));
        _pendingSnapshots.Clear();
        _pendingSnapshots.Add(joined);
    }

    /// <summary>Begins a command whose execution takes long; null when the store executes it at once.</summary>
    protected virtual Task? Begin(ISyncCommand command) => null;

    private bool TryBeginWrite()
    {
        if (GeneratePackedServerActionListFromSnapshotList(_pendingSnapshots) is not [var command] || Begin(command) is not { } work)
            return false;
        _underWay = (command, work, _pendingSnapshots.Count);
        return true;
    }

    // Waits for what is being written, and takes its result.
    private void FinishWrite()
    {
        if (_underWay is not { } write)
            return;
        write.Work.Wait();
        _underWay = null;
        var answer = Push(write.Command);
        _returnCode = answer.Code;
        if (answer.Code != ReturnCode.Success)
        {
            Refuse(answer.Error);
            return;
        }
        _pendingSnapshots.RemoveRange(0, write.Count);
        (_lastSave, _tidyUps) = (Now, 2);
    }

    private Answer Push(ISyncCommand command)
    {
        var answer = new Answer();
        ExecuteSyncCommand(command, (response, error) =>
        {
            // An answer that comes after its time-out belongs to a command that was sent again.
            if (answer.Code != ReturnCode.WaitingForResponse)
                return;
            answer.Code = response.returnCode;
            answer.Error = error;
        });
        return answer;
    }

    private IEnumerator WaitForAnswer(ISyncCommand command, Answer answer)
    {
        double pushed = Now;
        bool hasWarned = false;
        while (answer.Code == ReturnCode.WaitingForResponse)
        {
            double elapsed = Now - pushed;
            if (!hasWarned && elapsed > CONNECTION_TIMEOUT_WARNING)
            {
                Session.Log.Warning(FormattableString.Invariant($" !!! Server connection timeout warning !!! -- {elapsed}"));
                hasWarned = true;
                OnConnectionWarningEvent?.Invoke(true);
            }
            if (hasWarned && elapsed > CONNECTION_TIMEOUT_ERROR)
            {
                answer.Code = ReturnCode.TIMEOUT;
                answer.Error = new ErrorStatus("TIMEOUT", "Timed out waiting for response to action: " + command.ActionID);
                break;
            }
            yield return null;
        }
        if (hasWarned)
            OnConnectionWarningEvent?.Invoke(false);
    }

    private IEnumerator ReconnectAfterTimeout()
    {
        _isConnected = false;
        _disconnectionTime = Now;
        DoReconnect();
        while (!_isConnected && Now - _disconnectionTime <= CONNECTION_TIMEOUT_AUTO_RECONNECT)
            yield return null;
        if (_isConnected)
            yield break;
        OnConnectionErrorEvent?.Invoke("CNX_TIMEOUT");
        _disconnectionTime = Now;
        while (!_isConnected)
        {
            RethrowConnectionError();
            yield return null;
        }
    }

    private void RethrowConnectionError()
    {
        if (Now - _disconnectionTime <= CONNECTION_TIMEOUT_RETHROW)
            return;
        Session.Log.Error("!!! Re-throw connection error event!");
        _disconnectionTime = Now;
        OnConnectionErrorEvent?.Invoke("CNX_WAITING");
    }

    // Runs for as long as the manager works.
    private IEnumerator Update()
    {
        while (_updateStatus == UpdateStatus.Ok)
        {
            UnreadableSaves.TellPlayer();
            // Simulated time doesn't wait for a disk, so a frame does: else no run could be repeated.
            if (_underWay is { Work.IsCompleted: true } || Session.Clock is ManualClock)
                FinishWrite();
            bool isTimeToSend =
                _underWay is null
                && _pendingSnapshots.Count > 0
                && (!HasPassingTrouble || Session.Clock.UnscaledTime - _triedAt >= SecondsToNextTry);
            if (isTimeToSend && !TryBeginWrite())
            {
                for (var send = Send(SyncType.Asynchronous, _ => { }); send.MoveNext(); )
                    yield return send.Current;
            }
            bool isStopped = _updateStatus != UpdateStatus.Ok;
            if (_flushRequests.Count > 0 && (!HasPending || HasPassingTrouble || isStopped))
                _flushRequests.Dequeue()(!HasPending && !isStopped);
            if (isStopped)
                break;
            // Not in the frame of a save, which is already expensive: in the next one, and again when no other has followed.
            bool isQuiet = Now - _lastSave >= QuietSeconds;
            if (_tidyUps > 0 && _underWay is null && Now > _lastSave && (isQuiet || _tidyUps == 2))
            {
                _tidyUps = isQuiet ? 0 : 1;
                TidyUp(isQuiet);
            }
            yield return null;
        }
        _isConnected = false;
        QVSaveLoad.Steps.Report(ErrorCode);
        if (_returnCode == ReturnCode.TIMEOUT)
            OnConnectionErrorEvent?.Invoke("CNX_GIVEUP");
        else
            OnSyncErrorEvent?.Invoke(ErrorCode, ErrorMessage);
    }

    /// <summary>Forgets what waits for the store.</summary>
    protected void DropPending()
    {
        FinishWrite();
        _pendingSnapshots.Clear();
    }

    /// <summary>The store's maintenance, in the frames after a save.</summary>
    /// <param name="isQuiet">No other save has come for a moment.</param>
    protected virtual void TidyUp(bool isQuiet) { }

    /// <summary>The store has a transient write error. Pending changes stay until the next save.</summary>
    protected virtual bool HasPassingTrouble => false;

    private sealed class Answer
    {
        public ReturnCode Code;
        public ErrorStatus Error;
    }
}
