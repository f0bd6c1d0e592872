using Microsoft.Data.Sqlite;
using static SQLitePCL.raw;

namespace Zuvivi.Persistence;

/// <summary>Where databases lie, and how they are opened.</summary>
public static partial class SqliteUtilities
{
    private static readonly string[] endings = ["", "-wal", "-shm", "-journal"];

    // The busy timeout: another program, such as a virus scanner, may lock the database briefly.
    private const int LongestWaitSeconds = 2;

    public static string GetPathToDatabaseFile(string name) => Path.Combine(DataFolder.Path, name + ".db");

    // Without pooling, a closed database is closed: some systems can't delete a file that is still open.
    public static string GetConnectionString(string name) =>
        new SqliteConnectionStringBuilder
        {
            DataSource = GetPathToDatabaseFile(name),
            Pooling = false,
            DefaultTimeout = LongestWaitSeconds,
        }.ToString();

    /// <summary>A database's file is damaged, or is none.</summary>
    public static bool IsDamage(Exception? e) =>
        e is SavesLostException or SqliteException { SqliteErrorCode: SQLITE_CORRUPT or SQLITE_NOTADB };

    /// <summary>The term that tells the player why the saves can't be used; null when the failure isn't about them.</summary>
    public static string? TermOfCause(Exception? e) =>
        e switch
        {
            _ when IsDamage(e) => "Dialogs/ProgressUnreadableDesc",
            NewerSavesException => "Saving/Newer",
            SavesInUseException or SqliteException { SqliteErrorCode: SQLITE_BUSY or SQLITE_LOCKED } => "Saving/Locked",
            SqliteException { SqliteErrorCode: SQLITE_FULL or SQLITE_IOERR } => "Saving/DiskFull",
            UnauthorizedAccessException or SqliteException { SqliteErrorCode: SQLITE_READONLY or SQLITE_PERM or SQLITE_CANTOPEN } =>
                "Saving/ReadOnly",
            _ => null,
        };

    /// <summary>The database has held a save, as a marker file beside it tells.</summary>
    public static bool WasUsed(string name) => File.Exists(MarkerOf(name));

    public static void MarkUsed(string name, bool hasRows)
    {
        try
        {
            if (!hasRows)
                File.Delete(MarkerOf(name));
            else if (!WasUsed(name))
                File.WriteAllBytes(MarkerOf(name), []);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Session.Log.Warning("The database's marker file can't be written: " + e.Message);
        }
    }

    /// <summary>
    /// Throws where opening would do harm. SQLite deletes the write-ahead log of a missing or empty database, though the
    /// whole game may be in it, and it opens a read-only one without a word.
    /// </summary>
    public static void CheckBeforeOpening(string name)
    {
        string database = GetPathToDatabaseFile(name);
        if (!HasContent(database) && (HasContent(database + "-wal") || WasUsed(name)))
        {
            TryCopyAside(name);
            throw new SavesLostException();
        }
        if (FilesOf(name).FirstOrDefault(static file => new FileInfo(file) is { Exists: true, IsReadOnly: true }) is { } readOnly)
            throw new UnauthorizedAccessException(readOnly + " is read-only.");

        static bool HasContent(string file) => new FileInfo(file) is { Exists: true, Length: > 0 };
    }

    /// <summary>Deletes a database with all that belongs to it.</summary>
    public static void DeleteDatabaseFile(string name)
    {
        // The marker first: left behind by an interruption, it would report the deletion as damage.
        File.Delete(MarkerOf(name));
        foreach (string file in FilesOf(name))
            File.Delete(file);
    }

    /// <summary>Makes room for a new database where a damaged one lies. False when that couldn't be copied before.</summary>
    public static bool TryPutAside(string name)
    {
        try
        {
            if (!TryCopyAside(name))
                return false;
            DeleteDatabaseFile(name);
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            MyDebug.LogErrorSp(e, "A damaged database couldn't be put aside.");
            return false;
        }
    }

    private static bool TryCopyAside(string name) =>
        FilesOf(name).Where(File.Exists).All(static file => UnreadableSaves.Keep(Path.GetFileName(file), File.ReadAllBytes(file)));

    private static string MarkerOf(string name) => Path.Combine(DataFolder.Path, name + ".used");

    private static IEnumerable<string> FilesOf(string name) => endings.Select(ending => GetPathToDatabaseFile(name) + ending);
}
