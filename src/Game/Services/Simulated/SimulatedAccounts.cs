using System.Security.Cryptography;
using System.Text;
namespace Cubegrove.Game.Services.Simulated;

/// <summary>The device's account, in place of a social one: a code that nobody can guess. Who types it on another device is the same player there.</summary>
public sealed class SimulatedAccounts
{
    const string CodeFile = "account.txt", LoggedOut = "-";
    /// <summary>None of them looks like another.</summary>
    const string Letters = "ABCDEFGHJKLMNPQRSTUVWXYZ23456789";
    const int Length = 12, Group = 4;

    readonly SimulatedDevice device;
    readonly DataFolder files;
    string code;

    public SimulatedAccounts(SimulatedDevice device, DataFolder files)
    {
        (this.device, this.files) = (device, files);
        var saved = Encoding.UTF8.GetString(files.Read(CodeFile) ?? []);
        code = saved.Trim(LoggedOut[0]);
        if (saved != "" && !saved.EndsWith(LoggedOut)) TellGame();
    }

    /// <summary>What covers the game now, if it is the account.</summary>
    public AccountSheet Open => device.Sheet as AccountSheet ?? throw new InvalidOperationException("No account is open.");

    internal void LogIn()
    {
        if (code == "") code = NewCode();
        device.Sheet ??= new AccountSheet(device, code, chosen =>
        {
            code = chosen;
            Save("");
            TellGame();
            device.Send("UserLogInSuccess", "true");
            device.Send("AddUser");
        });
    }

    internal void LogOut()
    {
        Save(LoggedOut);
        device.Answers.Remove("HasLoginFacebook");
        device.Answers.Remove("GetSelfFacebookInfo");
    }

    void TellGame() => (device.Answers["HasLoginFacebook"], device.Answers["GetSelfFacebookInfo"]) = (1, code);

    void Save(string state)
    {
        try { files.Replace(CodeFile, Encoding.UTF8.GetBytes(code + state)); }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException) { Log.Error(error.Message); }
    }

    static string NewCode()
    {
        var letters = RandomNumberGenerator.GetString(Letters, Length - 1);
        return string.Join('-', (letters + Check(letters)).Chunk(Group).Select(static group => new string(group)));
    }

    /// <summary>However it was typed. Nothing, if a letter is wrong.</summary>
    public static string? Read(string typed)
    {
        var letters = string.Concat(typed.ToUpperInvariant().Where(Letters.Contains));
        return letters.Length == Length && letters[^1] == Check(letters[..^1]) ? string.Join('-', letters.Chunk(Group).Select(static group => new string(group))) : null;
    }

    /// <summary>The last letter follows from the others and their places.</summary>
    static char Check(string letters) => Letters[letters.Index().Sum(static letter => (2 * letter.Index + 1) * Letters.IndexOf(letter.Item)) % Letters.Length];
}
