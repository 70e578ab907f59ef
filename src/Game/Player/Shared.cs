using System.Globalization;
using System.Text.Json.Nodes;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Player;

/// <summary>
/// A saved value of which servers keep copies. Each change is uploaded. When a copy is merged, the larger value wins.
/// </summary>
/// <param name="key">Key under which the value is saved.</param>
/// <param name="nameInCopy">Name of the value in the servers' copies.</param>
/// <param name="initialValue">Value for a new player.</param>
public sealed class Shared<T> : IShared where T : struct, IComparable<T>
{
    readonly Saved<T> saved;
    readonly string nameInCopy;

    public Shared(string key, string nameInCopy, T initialValue = default)
    {
        (saved, this.nameInCopy) = (new(key, initialValue), nameInCopy);
        RunningGame.Get<SharedValues>().Add(this);
    }

    /// <summary>Uploads a changed value to the older server, which stores each value separately.</summary>
    public Action<T>? Upload { get; init; }
    /// <summary>Name of the value in analytics; null if it isn't reported.</summary>
    public string? UserProperty { get; init; }
    /// <summary>Called with the old and the new value when the value is set, but not when a server's copy replaces it.</summary>
    public Action<T, T>? Changed { get; init; }
    /// <summary>Converts the value of a server's copy, where it has a different meaning.</summary>
    public Func<T, T>? FromCopy { get; init; }

    /// <summary>The value. A negative number, which only a damaged save can contain, is read as 0.</summary>
    public T Value
    {
        get => saved.Value is var value && value.CompareTo(default) > 0 ? value : default;
        set
        {
            var before = Value;
            if (value.CompareTo(before) == 0) return;
            saved.Value = value;
            Upload?.Invoke(value);
            if (UserProperty != null) AnalyticsSdkBridge.UserSet(new() { [UserProperty] = JsonValue.Create(value) });
            Changed?.Invoke(before, value);
        }
    }

    public static implicit operator T(Shared<T> shared) => shared.Value;
    public override string ToString() => $"{Value}";

    void IShared.Merge(JsonObject copy, bool uploadLarger)
    {
        if (!copy.TryGetPropertyValue(nameInCopy, out var node)) return;
        var text = $"{node}";
        var copied = saved.Read(long.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : text);
        if (FromCopy != null) copied = FromCopy(copied);

        var comparison = copied.CompareTo(Value);
        if (comparison > 0) saved.Value = copied;
        else if (comparison < 0 && uploadLarger) Upload?.Invoke(Value);
    }
}

interface IShared
{
    void Merge(JsonObject copy, bool uploadLarger);
}

/// <summary>All <see cref="Shared{T}"/> values of the game.</summary>
sealed class SharedValues
{
    readonly List<IShared> all = [];

    public void Add(IShared value) => all.Add(value);

    /// <summary>
    /// Merges a server's copy, which may lack some values.
    /// If <paramref name="uploadLarger"/> is true, values that are larger on the device are uploaded.
    /// </summary>
    public void Merge(JsonObject copy, bool uploadLarger)
    {
        foreach (var value in all) value.Merge(copy, uploadLarger);
    }
}
