namespace Cubegrove.Game.Services;

/// <summary>Remembers what was reported already. It is saved as one text: "first,second,".</summary>
sealed class SentList(string key)
{
    readonly Saved<string> sent = new(key);

    /// <summary>Yes, if it wasn't there yet.</summary>
    public bool Add(string report)
    {
        if ($",{sent.Value}".Contains($",{report},")) return false;
        sent.Value += $"{report},";
        return true;
    }

    public void Clear() => sent.Value = "";
}
