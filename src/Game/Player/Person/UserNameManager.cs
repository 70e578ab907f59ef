using Cubegrove.Game.Backend;
namespace Cubegrove.Game.Player;

/// <summary>The name under which other players see this player.</summary>
public sealed class UserNameManager
{
    public const int ShortestName = 3, LongestName = 11;

    const string NameCharacters = "0123456789abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ ";
    const string TextCharacters = NameCharacters + "·!\"#$%&'()*+,-./:;<=>?@\\^_|~";

    readonly Saved<bool> hasInputName = new("_KeyHasInputName_UserNameManager");
    readonly Saved<string> userName = new("_KeyUserName_UserNameManager");
    readonly Saved<int> changeNameTimes = new("_KeyChangeNameTimes_UserNameManager");
    /// <summary>Not saved by earlier versions of the game, which sent the name at each visit to the map.</summary>
    readonly Saved<bool> isUnsent = new("_KeyIsNameUnsent_UserNameManager");

    public static UserNameManager Instance => RunningGame.Get<UserNameManager>();

    public string UserName => userName;
    /// <summary>
    /// True if the server has got this name. It isn't sent again then, because the player may have chosen another one on another device.
    /// </summary>
    public bool IsSent => !isUnsent;
    /// <summary>True after the player has been asked for a name, which happens only once.</summary>
    public bool HasInputName => hasInputName;
    public int ChangeNameTimes => changeNameTimes;

    /// <summary>Gives a random name to a player who has none yet.</summary>
    public void Load()
    {
        if (userName == "") userName.Value = RandomPlayerName.Generate();
    }

    public void SetUserName(string name)
    {
        userName.Value = name;
        Upload();
    }

    public void SetHasInputName(bool value)
    {
        hasInputName.Value = value;
        Upload();
    }

    public void SetChangeNameTimes(int count) => changeNameTimes.Value = count;

    /// <summary>Takes over the name that the player has chosen on another device, unless the one of this device is newer.</summary>
    public void TakeOver(string name)
    {
        if (IsSent && name != "" && !RandomPlayerName.IsGenerated(name)) (userName.Value, hasInputName.Value) = (name, true);
    }

    /// <summary>Called when the server has saved a name of this player.</summary>
    public void OnSaved(string name) => isUnsent.Value = name != UserName;

    /// <summary>Called after a log-in to another account, which may have no name yet.</summary>
    public void SendAgain() => isUnsent.Value = true;

    void Upload()
    {
        isUnsent.Value = true;
        VantrelHelper.Instance.SaveData(new() { ["Name"] = UserName });
    }

    /// <summary>Returns the key of the text that says why a player's or a team's name is invalid, or null if it is valid.</summary>
    public static string? FindNameError(string name, string ifEmpty) => name.Length switch
    {
        0 => ifEmpty,
        < ShortestName => "NameTooShort",
        > LongestName => "NameTooManyCharacters",
        _ when FilterNameChars(name, out _, mode: 0) != name => "CharacterNotSupported",
        _ when NameBlackList.Instance.Filter(name) => "SensitiveWordsTip",
        _ => null,
    };

    /// <summary>
    /// Removes characters that aren't allowed. Mode 0 is for names; mode 1 is for other texts, which may also contain punctuation.
    /// </summary>
    public static string FilterNameChars(string text, out bool unchanged, int mode)
    {
        var allowed = mode == 0 ? NameCharacters : TextCharacters;
        var filtered = string.Concat(text.Where(allowed.Contains));
        unchanged = filtered.Length == text.Length;
        return filtered;
    }
}

static class RandomPlayerName
{
    /// <summary>Start of all generated names. Players can't choose such a name, because they can't type the underscore.</summary>
    const string Start = "Player_";
    const string Characters = "0123456789abcdefghijklmnopqrstuvwxyz";

    public static string Generate() => $"{Start}{RandomChar()}{RandomChar()}{RandomChar()}{RandomChar()}";

    public static bool IsGenerated(string name) => name.StartsWith(Start, StringComparison.Ordinal);

    static char RandomChar() => Characters[Dice.Game.Below(Characters.Length)];
}
