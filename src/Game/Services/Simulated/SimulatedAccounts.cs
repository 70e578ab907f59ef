using System.Security.Cryptography;
namespace Cubegrove.Game.Services.Simulated;

/// <summary>
/// Simulates social accounts. An account is a random code; a player who enters it on another device continues with the same progress.
/// </summary>
public sealed class SimulatedAccounts
{
    const string CodeFile = "account.txt";
    /// <summary>Saved after the code while the player is logged out.</summary>
    const string LoggedOut = "-";
    /// <summary>Characters of a code, without those that are easily confused.</summary>
    const string Letters = "ABCDEFGHJKLMNPQRSTUVWXYZ23456789";
    const int Length = 12, Group = 4;

    readonly SimulatedDevice device;
    string code;

    public SimulatedAccounts(SimulatedDevice device)
    {
        this.device = device;
        var saved = device.ReadText(CodeFile);
        code = saved.Trim(LoggedOut[0]);
        if (saved != "" && !saved.EndsWith(LoggedOut)) SetLoggedIn();
    }

    /// <summary>The log-in dialog that is open now.</summary>
    public AccountSheet Sheet => device.Sheet as AccountSheet ?? throw new InvalidOperationException("No log-in dialog is open.");

    internal void LogIn()
    {
        if (code == "") code = NewCode();
        device.Sheet ??= new AccountSheet(device, code, chosen =>
        {
            code = chosen;
            device.SaveText(CodeFile, code);
            SetLoggedIn();
            device.Send("UserLogInSuccess", "true");
            device.Send("AddUser");
        });
    }

    internal void LogOut()
    {
        device.SaveText(CodeFile, code + LoggedOut);
        device.Answers.Remove("HasLoginFacebook");
        device.Answers.Remove("GetSelfFacebookInfo");
    }

    /// <summary>Sets the answers to the game's questions about the account.</summary>
    void SetLoggedIn() => (device.Answers["HasLoginFacebook"], device.Answers["GetSelfFacebookInfo"]) = (1, code);

    static string NewCode()
    {
        var letters = RandomNumberGenerator.GetString(Letters, Length - 1);
        return Format(letters + Check(letters));
    }

    /// <summary>Returns the code in its normal form, whatever its case and separators, or null if a letter is wrong.</summary>
    public static string? Read(string typed)
    {
        var letters = string.Concat(typed.ToUpperInvariant().Where(Letters.Contains));
        return letters.Length == Length && letters[^1] == Check(letters[..^1]) ? Format(letters) : null;
    }

    /// <summary>Computes the last letter of a code from the others, to detect typing errors.</summary>
    static char Check(string letters)
    {
        var sum = letters.Index().Sum(static letter => (2 * letter.Index + 1) * Letters.IndexOf(letter.Item));
        return Letters[sum % Letters.Length];
    }

    static string Format(string letters) => string.Join('-', letters.Chunk(Group).Select(static group => new string(group)));
}
