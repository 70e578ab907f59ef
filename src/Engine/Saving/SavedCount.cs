namespace Cubegrove.Engine.Saving;

/// <summary>A saved count that is never negative, not even if the file is damaged.</summary>
public sealed class SavedCount(string key)
{
    readonly Saved<int> count = new(key);

    public int Value { get => Math.Max(0, count); set => count.Value = value; }

    public static implicit operator int(SavedCount count) => count.Value;
    public override string ToString() => $"{Value}";
}
