namespace Cubegrove.Engine.Saving;

/// <summary>A saved set of values, such as the rewards already taken. Saved as one text: "first,second,".</summary>
public sealed class SavedSet<T>(string key) where T : notnull
{
    readonly Saved<string> text = new(key);

    public bool IsEmpty => text.Value == "";
    public bool Contains(T value) => $",{text},".Contains($",{value},");

    /// <summary>Adds a value; returns false if the set already contains it.</summary>
    public bool Add(T value)
    {
        if (Contains(value)) return false;
        text.Value += $"{value},";
        return true;
    }

    public void Clear() => text.Value = "";
}
