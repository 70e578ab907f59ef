using Microsoft.Data.Sqlite;
namespace Cubegrove.Engine.Saving;

/// <summary>Reads and writes the file of the store, an SQLite database.</summary>
partial class Store
{
    // error codes of SQLite; the last one means that there is no space for the index of its log
    const int WrongColumns = 1, Damaged = 11, Full = 13, NoDatabase = 26, TooShort = 522, FullForLog = 4874;
    // error codes of the operating systems for a file that is locked by another process, and for a full disk
    const int LockedOnWindows = unchecked((int)0x80070020), LockedOnLinux = 11, LockedOnMac = 35;
    const int FullOnWindows = unchecked((int)0x80070070), FullOnOthers = 28;

    const string CreateTable = "CREATE TABLE IF NOT EXISTS saved (key TEXT PRIMARY KEY, value) WITHOUT ROWID";

    readonly string? path;
    readonly Action<string> onRenamed = static _ => { };
    SqliteConnection? file;
    FileStream? lockFile;
    /// <summary>True if the file could not be read at the start. It may contain progress, so it must not be overwritten.</summary>
    bool isUnread;

    Store(string path, Action<string> onRenamed)
    {
        (this.path, this.onRenamed) = (path, onRenamed);
        try { values = Load(); }
        catch (Exception error) when (error is SqliteException or UnauthorizedAccessException or IOException and not StoreInUseException)
        {
            Error = ErrorOf(error);
            Close();
            values = ReadWithoutWriting();
            isUnread = values.Count == 0;
        }
    }

    /// <summary>
    /// Opens or creates the file. Locks it, since two running games would overwrite each other's data. If the file is damaged,
    /// it is renamed, and "onRenamed" is called with its new path.
    /// </summary>
    public static Store Open(string path, Action<string> onRenamed) => new(Path.GetFullPath(path), onRenamed);

    Dictionary<string, object> Load()
    {
        try
        {
            OpenFile();
            var found = Read(file!);
            Check(file!);
            if (found.Count > 0)
            {
                MakeBackup();
                return found;
            }
            // this is the first start, or the player has deleted the file, but not its backup
            var rescued = Rescue(file);
            WasDamaged = rescued.Count > 0;
            return rescued;
        }
        catch (SqliteException error) when (IsDamage(error))
        {
            var rescued = Rescue(file);
            WasDamaged = true;
            try { SetAside(rescued); }
            catch (Exception failure) when (failure is SqliteException or IOException or UnauthorizedAccessException)
            {
                Error = ErrorOf(failure);                    // the damaged file stays, and can be rescued again at the next start
            }
            return rescued;
        }
    }

    void OpenFile()
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        lockFile ??= OpenLock(path + ".lock");
        file = Connect(path!, SqliteOpenMode.ReadWriteCreate);
        Execute(file, $"""
            PRAGMA journal_mode = WAL;
            PRAGMA synchronous = NORMAL;
            {CreateTable}
            """);
    }

    /// <summary>Creates the lock. The operating system releases it when the game ends, even after a crash.</summary>
    static FileStream OpenLock(string path)
    {
        try { return new(path, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None); }
        catch (IOException error) when (error.HResult is LockedOnWindows or LockedOnLinux or LockedOnMac)
        {
            throw new StoreInUseException(error);
        }
    }

    static SqliteConnection Connect(string source, SqliteOpenMode mode)
    {
        // a pooled connection would keep the file open after it is closed
        var file = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = source, Mode = mode, Pooling = false }.ToString());
        file.Open();
        return file;
    }

    static Dictionary<string, object> Read(SqliteConnection file)
    {
        var found = new Dictionary<string, object>();
        foreach (var (key, value) in Rows(file))
        {
            if (!IsWhole(key, value)) throw new SqliteException("A part of it is damaged.", Damaged);
            found[(string)key] = value;
        }
        return found;
    }

    static IEnumerable<(object Key, object Value)> Rows(SqliteConnection file, string order = "ASC")
    {
        using var all = file.CreateCommand();
        all.CommandText = $"SELECT key, value FROM saved ORDER BY key {order}";
        using var rows = all.ExecuteReader();
        while (rows.Read()) yield return (rows.GetValue(0), rows.GetValue(1));
    }

    /// <summary>
    /// Reads the file in a folder where nothing can be written. SQLite normally creates files beside it even for reading, so
    /// three ways are tried: the normal one, with a lock on the file, and as a file that nobody changes.
    /// </summary>
    Dictionary<string, object> ReadWithoutWriting()
    {
        (string, string)[] ways = [(path!, "NORMAL"), (path!, "EXCLUSIVE"), (Unchanged(path!), "NORMAL")];
        foreach (var (source, locking) in ways)
            try
            {
                using var file = Connect(source, SqliteOpenMode.ReadWrite);
                Execute(file, $"PRAGMA locking_mode = {locking}");
                try { return Read(file); }
                catch (SqliteException error) when (IsDamage(error))
                {
                    var rescued = Rescue(file);
                    WasDamaged = rescued.Count > 0;
                    return rescued;
                }
            }
            catch (SqliteException) { }
        return [];
    }

    /// <summary>Returns the address with which SQLite opens a file that nobody changes, without creating others beside it.</summary>
    static string Unchanged(string path) => $"{new Uri(path).AbsoluteUri}?immutable=1";

    void Write()
    {
        try { WriteChanges(); }
        catch (SqliteException error) when (IsDamage(error) && !isUnread)
        {
            SetAside(values);
            changed.UnionWith(values.Keys);                  // nothing is lost: all values are in memory
            WriteChanges();
        }
    }

    void WriteChanges()
    {
        if (!File.Exists(path))                              // deleted by the player during the game, or not created yet
        {
            Close();
            changed.UnionWith(values.Keys);
        }
        if (file == null) OpenFile();
        if (isUnread && Read(file!).Count > 0)
            throw new IOException("What is saved here could not be read when the game began, and stays as it is.");
        isUnread = false;
        using var transaction = file!.BeginTransaction();
        foreach (var key in changed)
        {
            if (values.TryGetValue(key, out var value)) WriteValue(file, key, value);
            else Execute(file, "DELETE FROM saved WHERE key = $key", ("$key", key));
        }
        transaction.Commit();
        changed.Clear();
    }

    static void WriteValue(SqliteConnection file, string key, object value) =>
        Execute(file, "INSERT OR REPLACE INTO saved VALUES ($key, $value)", ("$key", key), ("$value", value));

    static void Execute(SqliteConnection file, string sql, params ReadOnlySpan<(string Name, object Value)> parameters)
    {
        using var command = file.CreateCommand();
        command.CommandText = sql;
        foreach (var (name, value) in parameters) command.Parameters.AddWithValue(name, value);
        command.ExecuteNonQuery();
    }

    void Close()
    {
        file?.Dispose();
        file = null;
    }

    static SavingError ErrorOf(Exception error) => error switch
    {
        SqliteException { SqliteErrorCode: Full } => SavingError.FullDisk,
        SqliteException { SqliteExtendedErrorCode: FullForLog } => SavingError.FullDisk,
        IOException { HResult: FullOnWindows or FullOnOthers } => SavingError.FullDisk,
        _ => SavingError.NoAccess,
    };
}

/// <summary>The reason why saving fails.</summary>
public enum SavingError { None, FullDisk, NoAccess }

/// <summary>Thrown when another running copy of the game uses the same file.</summary>
public sealed class StoreInUseException(Exception cause) : IOException("Another copy of the game plays on this file.", cause);
