namespace Cubegrove.Engine.Saving;

/// <summary>A saved set of values, such as the rewards already taken. Saved as one text: "first,second,".</summary>
public sealed class SavedSet<T>(string key) where T : notnull
{
    readonly Saved<string> text = new(key);

    public bool IsEmpty => text.Value == "";
    public bool Contains(T one) => $",{text},".Contains($",{one},");

    /// <summary>Adds a value; returns false if the set already contains it.</summary>
    public bool Add(T one)
    {
        if (Contains(one)) return false;
        text.Value += $"{one},";
        return true;
    }

    public void Clear() => text.Value = "";
}
