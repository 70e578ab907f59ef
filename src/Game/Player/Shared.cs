using System.Globalization;
using System.Text.Json.Nodes;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Player;

/// <summary>
/// A saved value of which servers keep copies. Whoever sets it tells them; when a copy comes back, the larger value wins.
/// </summary>
/// <param name="key">Where it is saved.</param>
/// <param name="nameInCopy">What the copies call it.</param>
/// <param name="usual">What a new player has.</param>
public sealed class Shared<T> : IShared where T : struct, IComparable<T>
{
    readonly Saved<T> saved;
    readonly string nameInCopy;

    public Shared(string key, string nameInCopy, T usual = default)
    {
        (saved, this.nameInCopy) = (new(key, usual), nameInCopy);
        RunningGame.Get<SharedValues>().Add(this);
    }

    /// <summary>Tells the server that keeps each value by itself.</summary>
    public Action<T>? Upload { get; init; }
    /// <summary>What the statistics call it, if they want to know.</summary>
    public string? UserProperty { get; init; }
    /// <summary>Hears the old and the new value, but not those that come from a copy.</summary>
    public Action<T, T>? Changed { get; init; }
    /// <summary>What a number in a copy means here, if it isn't the same.</summary>
    public Func<T, T>? FromCopy { get; init; }

    /// <summary>A damaged save may say that there is less than nothing: then there is nothing.</summary>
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

    void IShared.Merge(JsonObject copy, bool answer)
    {
        if (!copy.TryGetPropertyValue(nameInCopy, out var node)) return;
        var text = $"{node}";
        var theirs = saved.Read(long.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : text);
        if (FromCopy != null) theirs = FromCopy(theirs);

        var larger = theirs.CompareTo(Value);
        if (larger > 0) saved.Value = theirs;
        else if (larger < 0 && answer) Upload?.Invoke(Value);
    }
}

interface IShared
{
    void Merge(JsonObject copy, bool answer);
}

/// <summary>All of them, whoever has declared them.</summary>
sealed class SharedValues
{
    readonly List<IShared> all = [];

    public void Add(IShared value) => all.Add(value);

    /// <summary>A copy need not hold everything. A server that asks for an answer hears where the device has more.</summary>
    public void Merge(JsonObject copy, bool answer)
    {
        foreach (var value in all) value.Merge(copy, answer);
    }
}
