namespace Cubegrove.Engine.Saving;

/// <summary>What was done, taken or told before. It is saved as one text: "first,second,".</summary>
public sealed class SavedSet<T>(string key) where T : notnull
{
    readonly Saved<string> text = new(key);

    public bool IsEmpty => text.Value == "";
    public bool Contains(T one) => $",{text},".Contains($",{one},");

    /// <summary>Yes, if it wasn't there yet.</summary>
    public bool Add(T one)
    {
        if (Contains(one)) return false;
        text.Value += $"{one},";
        return true;
    }

    public void Clear() => text.Value = "";
}
