using Cubegrove.Game.Shop;
namespace Cubegrove.Game.Services.Simulated;

/// <summary>Dialog that the simulated phone shows over the game. The first answer closes it; later answers have no effect.</summary>
public abstract class DeviceSheet(SimulatedDevice device)
{
    /// <summary>Closes the dialog. Returns false if it was closed before: then the answer must be ignored.</summary>
    protected bool Close()
    {
        if (device.Sheet != this) return false;
        device.Sheet = null;
        return true;
    }
}

/// <summary>A video or an interstitial, simulated by a short countdown. If the player skips a video, there is no reward.</summary>
public sealed class VideoSheet(SimulatedDevice device, AdFormatName format, Action<bool> ended) : DeviceSheet(device)
{
    public const float Length = 5;

    public AdFormatName Format => format;
    public float SecondsLeft { get; private set; } = Length;

    /// <summary>Advances the countdown. It runs in real time, because the game is paused.</summary>
    public void Advance(float seconds)
    {
        SecondsLeft = MathF.Max(SecondsLeft - seconds, 0);
        if (SecondsLeft == 0) Finish();
    }

    public void Finish() => End(watched: true);
    public void Skip() => End(watched: false);

    void End(bool watched)
    {
        if (Close()) ended(watched);
    }
}

/// <summary>Asks the player to confirm a purchase.</summary>
public sealed class PurchaseSheet(SimulatedDevice device, CommodityInfo product, Action<PurchaseAnswer, string> answered)
    : DeviceSheet(device)
{
    public CommodityInfo Product => product;

    public void Pay() => Answer(PurchaseAnswer.Paid);
    public void Cancel() => Answer(PurchaseAnswer.Cancelled);
    /// <summary>Reports a failed purchase. The game shows the message, if there is one.</summary>
    public void Fail(string message = "") => Answer(PurchaseAnswer.Failed, message);

    void Answer(PurchaseAnswer answer, string message = "")
    {
        if (Close()) answered(answer, message);
    }
}

/// <summary>Lets the player log in with this device's account code, or with that of another device.</summary>
public sealed class AccountSheet(SimulatedDevice device, string code, Action<string> chosen) : DeviceSheet(device)
{
    public string Code => code;

    /// <summary>Logs in with the typed code, or with this device's code if none is typed. Returns false if the code is invalid.</summary>
    public bool Confirm(string typed = "")
    {
        var known = typed.Trim() == "" ? code : SimulatedAccounts.Read(typed);
        if (known != null && Close()) chosen(known);
        return known != null;
    }

    public void Cancel() => Close();
}

public enum PurchaseAnswer { Paid, Cancelled, Failed }
