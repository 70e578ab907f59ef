using Microsoft.Data.Sqlite;
namespace Cubegrove.Engine.Saving;

/// <summary>A damaged file is set aside. What can still be read of it goes into a new one, and the rest comes from a copy.</summary>
partial class Store
{
    /// <summary>The file was damaged or gone when the game began: something of late may be missing.</summary>
    public bool WasDamaged { get; private set; }

    /// <summary>What was saved when the game last began.</summary>
    string Copy => path + ".copy";

    /// <summary>The file is whole now, so the copy need not wait for the disk; where there is no room for it, there is none.</summary>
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

    /// <summary>Not all damage keeps a file from being read: a key with a wrong letter only stands in the wrong place.</summary>
    static void Check(SqliteConnection file)
    {
        using var check = file.CreateCommand();
        check.CommandText = "PRAGMA integrity_check(1)";
        if (check.ExecuteScalar() is not "ok") throw new SqliteException("A part of it is damaged.", Damaged);
    }

    /// <summary>A disk that lost something gives zeros, which no text has.</summary>
    static bool IsWhole(object key, object value) => key is string && !(value is string text && text.Contains('\0'));

    /// <summary>Reads from both ends up to the damage.</summary>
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
        catch (SqliteException) { }                          // there is none yet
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

    /// <summary>Its log goes with it, or the new file would take that for its own.</summary>
    void SetAside()
    {
        Close();
        var aside = $"{path}.damaged-{DateTime.UtcNow:yyyyMMdd-HHmmss}";
        foreach (var part in (string[])["", "-wal", "-shm"])
            if (File.Exists(path + part)) File.Move(path + part, aside + part, overwrite: true);
        tellAside(aside);
    }

    static bool IsDamage(SqliteException error) => error is { SqliteErrorCode: NoSuchColumn or Damaged or NoDatabase } or { SqliteExtendedErrorCode: TooShort };
}
