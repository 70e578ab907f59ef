using System.Globalization;
using Microsoft.Data.Sqlite;
namespace Cubegrove.Server;

/// <summary>
/// The server's SQLite database. All requests share one connection and run one at a time, because SQLite allows only one writer,
/// and waiting for its lock takes long. Values in the braces of a query are passed as parameters, so they can't change the SQL.
/// </summary>
sealed class Database : IDisposable
{
    const int Damaged = 11, NotADatabase = 26;               // error codes of SQLite

    readonly SqliteConnection file;
    readonly Dictionary<string, SqliteCommand> prepared = [];
    readonly Lock turn = new();
    readonly TimeProvider clock;

    /// <summary>
    /// Opens the database. A file that is damaged or from another version is renamed and replaced by an empty one. Not much is
    /// lost, because each game sends its player's data again.
    /// </summary>
    public static Database Open(string path, TimeProvider clock)
    {
        try { return new(path, clock); }
        catch (SqliteException error) when (error.SqliteErrorCode is Damaged or NotADatabase)
        {
            foreach (var part in (string[])["", "-wal", "-shm"])
                if (File.Exists(path + part)) File.Move(path + part, $"{path}.damaged{part}", overwrite: true);
            Console.Error.WriteLine(
                $"The server's data can't be used. {error.Message} It was moved to {path}.damaged, and a new file takes its place.");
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
            file.CreateFunction<double, string, long, long, long>("won", DailyRhythm.CountLevels);
            file.CreateFunction<double, string, string, long, long, long, double, long>(
                "points",
                (pace, country, team, born, start, end, spread) => DailyRhythm.CountPoints(
                    pace * DailyRhythm.Keenness(team, start, spread), country, Math.Max(born, start), Math.Min(Now, end)));
            if (One<string>($"PRAGMA quick_check(1)") != "ok") throw new SqliteException("A part of it is damaged.", Damaged);
            if (One<long>($"SELECT count(*) FROM sqlite_master") > 0 && One<long>($"PRAGMA user_version") != Schema.Version)
                throw new SqliteException("Another version has written it.", NotADatabase);
            using var schema = file.CreateCommand();
            schema.CommandText = Schema.Text;
            schema.ExecuteNonQuery();
            // a single invalid record would break every ranking; its player's game sends the data again
            Do($"UPDATE player SET data = {Profile.Empty} WHERE NOT json_valid(data)");
        }
        catch
        {
            Dispose();
            throw;
        }
    }

    /// <summary>Current time in milliseconds since 1970 (UTC).</summary>
    public long Now => clock.GetUtcNow().ToUnixTimeMilliseconds();

    /// <summary>Runs some work in a transaction. Other threads wait until it has ended.</summary>
    public T InTurn<T>(Func<T> work)
    {
        lock (turn)
        {
            Do($"BEGIN");
            try
            {
                var result = work();
                Do($"COMMIT");
                return result;
            }
            catch
            {
                Do($"ROLLBACK");
                throw;
            }
        }
    }

    public void InTurn(Action work) => InTurn(() =>
    {
        work();
        return true;
    });

    /// <summary>Runs a command and returns the number of changed rows.</summary>
    public int Do(FormattableString query) => Prepare(query).ExecuteNonQuery();

    /// <summary>Returns the first value of the first row, or the default if there is none.</summary>
    public T? One<T>(FormattableString query) =>
        All(query, static row => row.IsDBNull(0) ? default : row.GetFieldValue<T>(0)).FirstOrDefault();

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
