using SQLitePCL;

namespace Zuvivi.Persistence;

// Executes the sync manager's commands synchronously.
public sealed partial class QVSyncManagerSQLite
{
    private const int LongestSequence = 1000;

    private static readonly ResponseStatus OK_RESPONSE_STATUS = new(ReturnCode.Success, "ok");
    private static readonly ResponseStatus ERROR_RESPONSE_STATUS = new(ReturnCode.ERROR, "");
    private static readonly ErrorStatus NO_ERROR_STATUS = new("", "");

    private bool hasPassingTrouble;

    protected override bool HasPassingTrouble => hasPassingTrouble;

    protected override void ExecuteSyncCommand(ISyncCommand command, Action<ResponseStatus, ErrorStatus> callback)
    {
        var error = Execute(command);
        callback(error == NO_ERROR_STATUS ? OK_RESPONSE_STATUS : ERROR_RESPONSE_STATUS, error);
    }

    private ErrorStatus Execute(ISyncCommand command)
    {
        switch (command)
        {
            case SaveServerAction save:
                return Save(save.Data);
            case ClearFileServerAction clear:
                return Clear(clear.Data);
            case SequenceServerAction sequence:
                return Run(sequence.Items);
            case PatchServerAction:
                Session.Log.Error("PATCH action not yet supported!");
                return new ErrorStatus("PATCH_UNSUPPORTED", "patch command is not yet supported");
            case UnsafePatchServerAction:
                Session.Log.Error("UNSAFE_PATCH action not yet supported!");
                return new ErrorStatus("UNSAFE_PATCH_UNSUPPORTED", "unsafe_patch command is not yet supported");
            default:
                return new ErrorStatus("UNHANDLED_ACTION", "unhandled server action: " + command.ActionID);
        }
    }

    private ErrorStatus Save(QVKeyValuePair[]? files)
    {
        if (files is not { Length: > 0 })
            return new ErrorStatus("SAVE_INVALID", "save command has an empty payload");
        var rows = new List<SqliteField[]>(files.Length);
        foreach (var (key, value) in files)
        {
            if (IsFileProtected(key) && string.IsNullOrEmpty(value))
                return new ErrorStatus("SAVE_DENIED", "tried to save empty data to a protected file: " + key);
            rows.Add(NewRow(key, value));
        }
        return _database!.ReplaceRowsInTable(DB_TABLE_NAME, rows) < 0 ? Trouble("SAVE_FAILED", "failed to save files!") : Done(hasRows: true);
    }

    private ErrorStatus Clear(QVKeyValuePair[]? files)
    {
        if (files is not { Length: > 0 })
            return new ErrorStatus("CLEARFILE_INVALID", "clear file command has an empty payload");
        foreach (var (key, _) in files)
        {
            if (IsFileProtected(key))
                return new ErrorStatus("CLEARFILE_DENIED", "tried to clear a protected file: " + key);
        }
        foreach (var (key, _) in files)
        {
            if (_database!.DeleteRowInTable(DB_TABLE_NAME, new SqliteField(DB_PRIMARY_KEY, SqliteFieldType.String, key)) < 0)
                return Trouble("CLEARFILE_FAILED", "failed to clear file: " + key);
        }
        return Done(hasRows: !IsEmpty());
    }

    private ErrorStatus Run(Dictionary<string, ISyncCommand>? commands)
    {
        if (commands is not { Count: > 0 })
            return new ErrorStatus("SEQUENCE_INVALID", "sequence command has an empty payload");
        for (int i = 0; i < LongestSequence && commands.TryGetValue(IntToString.Get(i), out var command); i++)
        {
            var error = Execute(command);
            if (error != NO_ERROR_STATUS)
                return new ErrorStatus("SEQUENCE_FAILED", "sequence command failed", error.isPassing);
        }
        return NO_ERROR_STATUS;
    }

    private ErrorStatus Done(bool hasRows)
    {
        hasPassingTrouble = false;
        SqliteUtilities.MarkUsed(DB_NAME, hasRows);
        Written?.Invoke();
        return NO_ERROR_STATUS;
    }

    // A full disk or a locked database is a transient error: the game goes on, and the next save retries all pending changes.
    private ErrorStatus Trouble(string code, string message)
    {
        bool isPassing = _database!.LastError?.SqliteErrorCode is raw.SQLITE_FULL or raw.SQLITE_BUSY or raw.SQLITE_LOCKED or raw.SQLITE_IOERR;
        if (isPassing && !hasPassingTrouble && !QVSaveLoad.IsQuiet)
            QVFileHandler.TellDataError("Dialogs/SaveFailedDesc");
        hasPassingTrouble = isPassing;
        return new ErrorStatus(code, message, isPassing);
    }

    // Only a whole JSON object is enciphered; any other text stays as it is.
    private static SqliteField[] NewRow(string fileId, string text) =>
    [
        new(DB_PRIMARY_KEY, SqliteFieldType.String, fileId),
        new(DB_DATA_FIELD, SqliteFieldType.String, text.StartsWith('{') && text.EndsWith('}') ? SaveRow.Write(fileId, text) : text),
    ];
}
