namespace Cubegrove.Engine.Saving;

/// <summary>A saved number of things. A damaged save may say that there are fewer than none: then there are none.</summary>
public sealed class SavedCount(string key)
{
    readonly Saved<int> count = new(key);

    public int Value { get => Math.Max(0, count); set => count.Value = value; }

    public static implicit operator int(SavedCount count) => count.Value;
    public override string ToString() => $"{Value}";
}
