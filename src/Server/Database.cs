using System.Globalization;
using Microsoft.Data.Sqlite;
namespace Cubegrove.Server;

/// <summary>
/// All that the server remembers. There is one connection for everybody, and one request at a time: SQLite has but one writer,
/// and who waits for its lock waits long. What stands in the braces of a query is handed over beside it and never becomes part of its text.
/// </summary>
sealed class Database : IDisposable
{
    const int Damaged = 11, NoDatabase = 26;                 // SQLite's own numbers

    readonly SqliteConnection file;
    readonly Dictionary<string, SqliteCommand> prepared = [];
    readonly Lock turn = new();
    readonly TimeProvider clock;

    /// <summary>A file that can't be read is set aside, and the server begins anew: the games still have all that is theirs.</summary>
    public static Database Open(string path, TimeProvider clock)
    {
        try { return new(path, clock); }
        catch (SqliteException error) when (error.SqliteErrorCode is Damaged or NoDatabase)
        {
            foreach (var part in (string[])["", "-wal", "-shm"])
                if (File.Exists(path + part)) File.Move(path + part, $"{path}.damaged{part}", overwrite: true);
            return new(path, clock);
        }
    }

    Database(string path, TimeProvider clock)
    {
        this.clock = clock;
        file = new(new SqliteConnectionStringBuilder { DataSource = path, Pooling = false }.ToString());
        try
        {
            file.Open();
            file.CreateFunction("now", () => Now);
            file.CreateFunction<double, string, long, long, long>("won", Rhythm.Win);
            file.CreateFunction<double, string, long, long, long, long>("points", (pace, country, born, start, end) => Rhythm.Collect(pace, country, Math.Max(born, start), Math.Min(Now, end)));
            if (One<string>($"PRAGMA quick_check(1)") != "ok") throw new SqliteException("A part of it is damaged.", Damaged);
            if (One<long>($"SELECT count(*) FROM sqlite_master") > 0 && One<long>($"PRAGMA user_version") != Schema.Version) throw new SqliteException("Another version has written it.", NoDatabase);
            using var schema = file.CreateCommand();
            schema.CommandText = Schema.Text;
            schema.ExecuteNonQuery();
            // one that can't be read would spoil every list; a game tells all of its player anew
            Do($"UPDATE player SET data = {Profile.Empty} WHERE NOT json_valid(data)");
        }
        catch
        {
            Dispose();
            throw;
        }
    }

    /// <summary>Milliseconds since 1970.</summary>
    public long Now => clock.GetUtcNow().ToUnixTimeMilliseconds();

    /// <summary>All of it happens, or nothing.</summary>
    public void InTurn(Action work)
    {
        lock (turn)
        {
            Do($"BEGIN");
            try
            {
                work();
                Do($"COMMIT");
            }
            catch
            {
                Do($"ROLLBACK");
                throw;
            }
        }
    }

    /// <summary>Tells how many rows were changed.</summary>
    public int Do(FormattableString query) => Prepare(query).ExecuteNonQuery();

    /// <summary>The first value, if there is one.</summary>
    public T? One<T>(FormattableString query) => All(query, static row => row.IsDBNull(0) ? default : row.GetFieldValue<T>(0)).FirstOrDefault();
    public T? One<T>(FormattableString query, Func<SqliteDataReader, T> read) where T : class => All(query, read).FirstOrDefault();

    public List<T> All<T>(FormattableString query, Func<SqliteDataReader, T> read)
    {
        using var rows = Prepare(query).ExecuteReader();
        var all = new List<T>();
        while (rows.Read()) all.Add(read(rows));
        return all;
    }

    SqliteCommand Prepare(FormattableString query)
    {
        if (!prepared.TryGetValue(query.Format, out var command))
        {
            command = prepared[query.Format] = file.CreateCommand();
            object[] names = [.. Enumerable.Range(0, query.ArgumentCount).Select(static i => $"$value{i}")];
            command.CommandText = string.Format(CultureInfo.InvariantCulture, query.Format, names);
            foreach (string name in names) command.Parameters.Add(new(name, null));
        }
        for (var i = 0; i < query.ArgumentCount; i++) command.Parameters[i].Value = query.GetArgument(i) ?? DBNull.Value;
        return command;
    }

    public void Dispose()
    {
        lock (turn)
        {
            foreach (var command in prepared.Values) command.Dispose();
            file.Dispose();
        }
    }
}
