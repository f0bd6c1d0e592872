using System.Buffers;
using Microsoft.Data.Sqlite;
using SQLitePCL;
using Files = System.Collections.Generic.OrderedDictionary<string, Zuvivi.Foundation.QVSyncObject>;

namespace Zuvivi.Persistence;

// Executes the sync manager's commands synchronously.
public sealed partial class QVSyncManagerSQLite
{
    private const int LongestSequence = 1000;

    private static readonly ResponseStatus OK_RESPONSE_STATUS = new(ReturnCode.Success, "ok");
    private static readonly ResponseStatus ERROR_RESPONSE_STATUS = new(ReturnCode.ERROR, "");
    private static readonly ErrorStatus NO_ERROR_STATUS = new("", "");

    private (Files? Files, Task<Exception?> Work) begun;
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
                return Save(save.Files);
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

    private ErrorStatus Save(Files? files)
    {
        if (files is not { Count: > 0 })
            return new ErrorStatus("SAVE_INVALID", "save command has an empty payload");
        var error = begun.Files == files ? begun.Work.Result : Write(Database!, files);
        begun = default;
        return error is null ? Done(hasRows: true) : Trouble(error, "SAVE_FAILED", "failed to save files!");
    }

    /// <summary>Writes files beside the game's frames. <see cref="Save"/> takes the result.</summary>
    protected override Task? Begin(ISyncCommand command)
    {
        // Without waiting for the log's checkpoint: the writer does one after the other.
        if (command is not SaveServerAction { Files: { Count: > 0 } files } || _database is not { } database)
            return null;
        var work = _writer.Do(() => Write(database, files));
        begun = (files, work);
        return databaseWork = work;
    }

    private Exception? Write(SqliteDatabase database, Files files)
    {
        Writing?.Invoke();
        var rows = new List<SqliteField[]>(files.Count);
        // A camp's row is so long that a new array for each save would make the garbage collector run in the same frame.
        var borrowed = new List<byte[]>(files.Count);
        try
        {
            foreach (var (fileId, content) in files)
            {
                using var json = content.WriteToBuffer();
                borrowed.Add(ArrayPool<byte>.Shared.Rent(SaveRow.LengthOf(json.Text.Length)));
                rows.Add(NewRow(fileId, SaveRow.Write(fileId, json.Text, borrowed[^1])));
            }
            return database.TryReplaceRows(DB_TABLE_NAME, rows);
        }
        catch (Exception e)
        {
            // Thrown on the writer's thread, it would fail every later save as well.
            return e;
        }
        finally
        {
            borrowed.ForEach(static row => ArrayPool<byte>.Shared.Return(row));
        }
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
        var error = Database!.TryDeleteRows(
            DB_TABLE_NAME,
            files.Select(static file => new SqliteField(DB_PRIMARY_KEY, SqliteFieldType.String, file.key))
        );
        return error is null ? Done(hasRows: !IsEmpty()) : Trouble(error, "CLEARFILE_FAILED", "failed to clear file: " + files[0].key);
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
        if (hasPassingTrouble)
            QVSaveLoad.Steps.TellSavingIsBack();
        hasPassingTrouble = false;
        SqliteUtilities.MarkUsed(DB_NAME, hasRows);
        Written?.Invoke();
        return NO_ERROR_STATUS;
    }

    // A full disk, a locked database or a drive that is away: the game goes on, and all pending changes are tried again.
    private ErrorStatus Trouble(Exception? error, string code, string message)
    {
        bool isPassing =
            error is SqliteException
            {
                SqliteErrorCode: raw.SQLITE_FULL
                    or raw.SQLITE_BUSY
                    or raw.SQLITE_LOCKED
                    or raw.SQLITE_IOERR
                    or raw.SQLITE_CANTOPEN
                    or raw.SQLITE_READONLY
                    or raw.SQLITE_PERM
            };
        if (!hasPassingTrouble)
            Session.Log.Error("[SQLITE] " + error?.Message);
        if (isPassing && !hasPassingTrouble && !QVSaveLoad.IsQuiet)
            QVFileHandler.TellDataError("Dialogs/SaveFailedDesc");
        hasPassingTrouble = isPassing;
        return new ErrorStatus(code, message, isPassing);
    }

    // Only a whole JSON object is enciphered; any other text stays as it is.
    private static SqliteField[] NewRow(string fileId, string text) =>
        NewRow(fileId, text.StartsWith('{') && text.EndsWith('}') ? SaveRow.Write(fileId, text) : (object)text);

    private static SqliteField[] NewRow(string fileId, object data) =>
        [new(DB_PRIMARY_KEY, SqliteFieldType.String, fileId), new(DB_DATA_FIELD, SqliteFieldType.String, data)];
}
