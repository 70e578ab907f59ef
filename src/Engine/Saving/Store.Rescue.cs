using Microsoft.Data.Sqlite;
namespace Cubegrove.Engine.Saving;

/// <summary>
/// Repairs a damaged file: it is renamed, and a new one gets all values that can still be read, and the missing ones from a
/// backup copy.
/// </summary>
partial class Store
{
    /// <summary>True if the file was damaged or missing at the start, so that the latest progress may be lost.</summary>
    public bool WasDamaged { get; private set; }

    /// <summary>Path of the backup copy, which is made at each start.</summary>
    string Copy => path + ".copy";

    /// <summary>
    /// Makes the backup copy. It doesn't wait for the disk, since the file itself is intact; without room for it there is
    /// no copy.
    /// </summary>
    void KeepCopy()
    {
        try
        {
            File.Delete(Copy);
            using var copy = Connect(Copy, SqliteOpenMode.ReadWriteCreate);
            Do(copy, "PRAGMA synchronous = OFF");
            file!.BackupDatabase(copy);
        }
        catch (Exception error) when (error is SqliteException or IOException or UnauthorizedAccessException) { }
    }

    /// <summary>
    /// Throws if SQLite finds damage. Reading alone does not find all of it, such as a key in the wrong place of the index.
    /// </summary>
    static void Check(SqliteConnection file)
    {
        using var check = file.CreateCommand();
        check.CommandText = "PRAGMA integrity_check(1)";
        if (check.ExecuteScalar() is not "ok") throw new SqliteException("A part of it is damaged.", Damaged);
    }

    /// <summary>False for damaged rows. Lost parts of a file read as zeros, which no saved text contains.</summary>
    static bool IsWhole(object key, object value) => key is string && !(value is string text && text.Contains('\0'));

    /// <summary>
    /// Collects all values that can be read: from the damaged file, forwards and backwards up to the damage, then from the
    /// backup copy.
    /// </summary>
    Dictionary<string, object> Rescue()
    {
        var found = new Dictionary<string, object>();
        if (file != null)
        {
            Take(file, "ASC");
            Take(file, "DESC");
        }
        try
        {
            using var copy = Connect(Copy, SqliteOpenMode.ReadWrite);
            Take(copy, "ASC");
        }
        catch (SqliteException) { }                          // there is no copy yet
        WasDamaged = found.Count > 0;
        changed.UnionWith(found.Keys);
        return found;

        void Take(SqliteConnection from, string order)
        {
            try
            {
                foreach (var (key, value) in Rows(from, order))
                    if (IsWhole(key, value)) found.TryAdd((string)key, value);
            }
            catch (SqliteException) { }
        }
    }

    /// <summary>Renames the damaged file and its log. A new file would otherwise apply the old log.</summary>
    void SetAside()
    {
        Close();
        var aside = $"{path}.damaged-{DateTime.UtcNow:yyyyMMdd-HHmmss}";
        foreach (var part in (string[])["", "-wal", "-shm"])
            if (File.Exists(path + part)) File.Move(path + part, aside + part, overwrite: true);
        tellAside(aside);
    }

    static bool IsDamage(SqliteException error) =>
        error is { SqliteErrorCode: NoSuchColumn or Damaged or NoDatabase } or { SqliteExtendedErrorCode: TooShort };
}
