using System.Text;
namespace Cubegrove.Game.Backend;

/// <summary>
/// Keeps the last answer to a request in a file, so that it is also available after a restart and without a connection. The file
/// is read at the first access. If that fails, the cache is empty.
/// </summary>
sealed class Cache<T>(string name, Func<string, T?> read, Func<T, string> write) where T : class, new()
{
    readonly DataFolder files = RunningGame.Provided<DataFolder>();
    T? value;

    /// <summary>Creates a cache that saves its value as JSON.</summary>
    public Cache(string name) : this(name, JsonUtil.TryDeserialize<T>, JsonUtil.Serialize) { }

    string File => $"VantrelCache/{name}";

    public T Value
    {
        get => value ??= Load();
        set
        {
            this.value = value;
            Save();
        }
    }

    /// <summary>Saves the value after a change inside it.</summary>
    public void Save()
    {
        try { files.Replace(File, Encoding.UTF8.GetBytes(write(Value)), flushToDisk: false); }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException) { Log.Error($"写文件发生错误，{error.Message}"); }
    }

    T Load()
    {
        try { return files.Read(File) is { Length: > 0 } text && read(Encoding.UTF8.GetString(text)) is { } saved ? saved : new(); }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"读文件发生错误，{error.Message}");
            return new();
        }
    }
}
