using Microsoft.Data.Sqlite;
namespace Cubegrove.Engine.Saving;

/// <summary>The file behind it.</summary>
partial class Store
{
    const int NoSuchColumn = 1, Damaged = 11, Full = 13, NoDatabase = 26, FullBeside = 4874;    // SQLite's own numbers
    const int HeldOnWindows = unchecked((int)0x80070020), HeldOnLinux = 11, HeldOnMac = 35;     // and those of the systems
    const int FullOnWindows = unchecked((int)0x80070070), FullOnOthers = 28;

    readonly string? path;
    readonly Action<string> tellAside = static _ => { };
    SqliteConnection? file;
    FileStream? hold;
    /// <summary>Something may be saved there that this game has not read.</summary>
    bool isUnread;

    Store(string path, Action<string> tellAside)
    {
        (this.path, this.tellAside) = (path, tellAside);
        try { values = Load(); }
        catch (Exception error) when (error is SqliteException or UnauthorizedAccessException or IOException and not StoreInUseException)
        {
            Trouble = TroubleOf(error);
            Close();
            values = ReadAlone(path);
            isUnread = values.Count == 0;
        }
    }

    /// <summary>
    /// Opens a file, or starts a new one, and holds it: of two games on one file, each would write over what the other saved.
    /// One that is damaged is set aside under another name, which is told.
    /// </summary>
    public static Store Open(string path, Action<string> setAside) => new(Path.GetFullPath(path), setAside);

    Dictionary<string, object> Load()
    {
        try
        {
            OpenFile();
            return Read(file!);
        }
        catch (SqliteException error) when (IsDamage(error))
        {
            SetAside();
            OpenFile();
            return [];
        }
    }

    void OpenFile()
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        hold ??= Hold(path + ".lock");
        file = Connect(path!, SqliteOpenMode.ReadWriteCreate);
        Do(file, "PRAGMA journal_mode = WAL; PRAGMA synchronous = NORMAL; CREATE TABLE IF NOT EXISTS saved (key TEXT PRIMARY KEY, value) WITHOUT ROWID");
    }

    /// <summary>The system lets go of it when the game ends, however that happens.</summary>
    static FileStream Hold(string path)
    {
        try { return new(path, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None); }
        catch (IOException error) when (error.HResult is HeldOnWindows or HeldOnLinux or HeldOnMac) { throw new StoreInUseException(error); }
    }

    static SqliteConnection Connect(string source, SqliteOpenMode mode)
    {
        // a pooled connection would hold the file after it is closed
        var file = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = source, Mode = mode, Pooling = false }.ToString());
        file.Open();
        return file;
    }

    static Dictionary<string, object> Read(SqliteConnection file)
    {
        var found = new Dictionary<string, object>();
        using var all = file.CreateCommand();
        all.CommandText = "SELECT key, value FROM saved";
        using var rows = all.ExecuteReader();
        while (rows.Read()) found[rows.GetValue(0) as string ?? throw new SqliteException("A key is missing.", Damaged)] = rows.GetValue(1);
        return found;
    }

    /// <summary>
    /// Reads where nothing can be written. SQLite wants to write beside the file even then: it needs what a killed game left there,
    /// or to have the file for itself, or the promise that nobody changes it.
    /// </summary>
    static Dictionary<string, object> ReadAlone(string path)
    {
        foreach (var (source, locking) in ((string, string)[])[(path, "NORMAL"), (path, "EXCLUSIVE"), ($"{new Uri(path).AbsoluteUri}?immutable=1", "NORMAL")])
            try
            {
                using var file = Connect(source, SqliteOpenMode.ReadWrite);
                Do(file, $"PRAGMA locking_mode = {locking}");
                return Read(file);
            }
            catch (SqliteException) { }
        return [];
    }

    void Write()
    {
        try { WriteChanges(); }
        catch (SqliteException error) when (IsDamage(error))
        {
            SetAside();
            changed.UnionWith(values.Keys);                  // nothing is lost: all of it lies here
            WriteChanges();
        }
    }

    void WriteChanges()
    {
        if (file == null) OpenFile();
        if (isUnread && Read(file!).Count > 0) throw new IOException("What is saved here could not be read when the game began, and stays as it is.");
        isUnread = false;
        using var transaction = file!.BeginTransaction();
        foreach (var key in changed)
            if (values.TryGetValue(key, out var value)) Do(file, "INSERT OR REPLACE INTO saved VALUES ($key, $value)", ("$key", key), ("$value", value));
            else Do(file, "DELETE FROM saved WHERE key = $key", ("$key", key));
        transaction.Commit();
        changed.Clear();
    }

    static void Do(SqliteConnection file, string sql, params ReadOnlySpan<(string Name, object Value)> parameters)
    {
        using var command = file.CreateCommand();
        command.CommandText = sql;
        foreach (var (name, value) in parameters) command.Parameters.AddWithValue(name, value);
        command.ExecuteNonQuery();
    }

    /// <summary>Its log goes with it, or the new file would take that for its own.</summary>
    void SetAside()
    {
        Close();
        var aside = $"{path}.damaged-{DateTime.UtcNow:yyyyMMdd-HHmmss}";
        foreach (var part in (string[])["", "-wal", "-shm"])
            if (File.Exists(path + part)) File.Move(path + part, aside + part, overwrite: true);
        tellAside(aside);
    }

    void Close()
    {
        file?.Dispose();
        file = null;
    }

    static bool IsDamage(SqliteException error) => error.SqliteErrorCode is NoSuchColumn or Damaged or NoDatabase;

    static SavingTrouble TroubleOf(Exception error) => error switch
    {
        SqliteException { SqliteErrorCode: Full } or SqliteException { SqliteExtendedErrorCode: FullBeside } or IOException { HResult: FullOnWindows or FullOnOthers } => SavingTrouble.FullDisk,
        _ => SavingTrouble.NoAccess,
    };
}

/// <summary>Why nothing can be saved now.</summary>
public enum SavingTrouble { None, FullDisk, NoAccess }

/// <summary>Another copy of the game plays on this file.</summary>
public sealed class StoreInUseException(Exception cause) : IOException("Another copy of the game plays on this file.", cause);
