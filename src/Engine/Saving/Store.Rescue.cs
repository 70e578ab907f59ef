using Microsoft.Data.Sqlite;
namespace Cubegrove.Engine.Saving;

/// <summary>
/// Repairs a damaged file. It is renamed, and a new one gets all values that can still be read. The missing ones are taken
/// from a backup.
/// </summary>
partial class Store
{
    /// <summary>
    /// True if the file was damaged at the start, or missing although there was a backup. The latest progress may be lost.
    /// </summary>
    public bool WasDamaged { get; private set; }

    /// <summary>Path of the backup, which is made at each start.</summary>
    string BackupPath => path + ".copy";

    /// <summary>
    /// Makes the backup. It doesn't wait until the disk has written it, since the file itself is intact. If it fails, for
    /// example on a full disk, the game goes on with the previous backup.
    /// </summary>
    void MakeBackup()
    {
        try
        {
            ReplaceBackup(backup =>
            {
                Execute(backup, "PRAGMA synchronous = OFF");
                file!.BackupDatabase(backup);
            });
        }
        catch (Exception error) when (error is SqliteException or IOException or UnauthorizedAccessException) { }
    }

    /// <summary>Writes a new backup. The previous one stays until it is complete.</summary>
    void ReplaceBackup(Action<SqliteConnection> write)
    {
        var complete = BackupPath + ".new";
        File.Delete(complete);
        using (var backup = Connect(complete, SqliteOpenMode.ReadWriteCreate)) write(backup);
        File.Move(complete, BackupPath, overwrite: true);
    }

    /// <summary>
    /// Throws if SQLite finds damage. Reading all values does not find everything, such as a key in the wrong place of the
    /// index.
    /// </summary>
    static void Check(SqliteConnection file)
    {
        using var check = file.CreateCommand();
        check.CommandText = "PRAGMA integrity_check(1)";
        if (check.ExecuteScalar() is not "ok") throw new SqliteException("A part of it is damaged.", Damaged);
    }

    /// <summary>
    /// False for damaged rows. Lost parts of a file are read as zeros, so a text with NUL characters is damaged; saved texts
    /// never contain any.
    /// </summary>
    static bool IsWhole(object key, object value) => key is string && !(value is string text && text.Contains('\0'));

    /// <summary>
    /// Returns all values that can still be read. Reads the damaged file forwards and backwards, each time up to the damage,
    /// and then the missing values from the backup. Writes nothing, since the disk may be full.
    /// </summary>
    Dictionary<string, object> Rescue(SqliteConnection? damaged)
    {
        var found = new Dictionary<string, object>();
        if (damaged != null)
        {
            Collect(damaged, "ASC");
            Collect(damaged, "DESC");
        }
        try
        {
            using var backup = Connect(Unchanged(BackupPath), SqliteOpenMode.ReadWrite);
            Collect(backup, "ASC");
        }
        catch (SqliteException) { }                          // there is no backup yet
        changed.UnionWith(found.Keys);                       // all of them must be written to the new file
        return found;

        void Collect(SqliteConnection from, string order)
        {
            try
            {
                foreach (var (key, value) in Rows(from, order))
                    if (IsWhole(key, value)) found.TryAdd((string)key, value);
            }
            catch (SqliteException) { }
        }
    }

    /// <summary>
    /// Renames the damaged file, but first writes all values to the backup. Otherwise they would be lost if the program ended
    /// before it has written the new file.
    /// </summary>
    void SetAside(Dictionary<string, object> all)
    {
        Close();
        ReplaceBackup(backup =>
        {
            Execute(backup, CreateTable);
            using var transaction = backup.BeginTransaction();
            foreach (var (key, value) in all) WriteValue(backup, key, value);
            transaction.Commit();
        });
        RenameDamagedFile();
    }

    /// <summary>Renames the damaged file and SQLite's log beside it, which would otherwise be applied to the new file.</summary>
    void RenameDamagedFile()
    {
        var aside = $"{path}.damaged-{DateTime.UtcNow:yyyyMMdd-HHmmss}";
        foreach (var part in (string[])["", "-wal", "-shm"])
            if (File.Exists(path + part)) File.Move(path + part, aside + part, overwrite: true);
        onRenamed(aside);
    }

    static bool IsDamage(SqliteException error) =>
        error is { SqliteErrorCode: WrongColumns or Damaged or NoDatabase } or { SqliteExtendedErrorCode: TooShort };
}
