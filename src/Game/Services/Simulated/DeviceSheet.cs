using Cubegrove.Game.Shop;
namespace Cubegrove.Game.Services.Simulated;

/// <summary>Something that the device shows over the game. Its answer closes it; a second one does nothing.</summary>
public abstract class DeviceSheet(SimulatedDevice device)
{
    /// <summary>True for the one answer that counts.</summary>
    protected bool Close()
    {
        if (device.Sheet != this) return false;
        device.Sheet = null;
        return true;
    }
}

/// <summary>A video or another advert: a short countdown. Whoever breaks it off gets no reward.</summary>
public sealed class VideoSheet(SimulatedDevice device, AdFormatName format, Action<bool> ended) : DeviceSheet(device)
{
    public const float Length = 5;

    public AdFormatName Format => format;
    public float SecondsLeft { get; private set; } = Length;

    /// <summary>Time on the wall clock: the game's own stands still.</summary>
    public void Pass(float seconds)
    {
        SecondsLeft = MathF.Max(SecondsLeft - seconds, 0);
        if (SecondsLeft == 0) Finish();
    }

    public void Finish() => End(watched: true);
    public void BreakOff() => End(watched: false);

    void End(bool watched)
    {
        if (Close()) ended(watched);
    }
}

/// <summary>The store asks whether the player wants to pay.</summary>
public sealed class PurchaseSheet(SimulatedDevice device, CommodityInfo product, Action<PurchaseAnswer, string> answered) : DeviceSheet(device)
{
    public CommodityInfo Product => product;

    public void Pay() => Answer(PurchaseAnswer.Paid);
    public void Cancel() => Answer(PurchaseAnswer.Cancelled);
    /// <summary>The game shows the message, if there is one.</summary>
    public void Fail(string message = "") => Answer(PurchaseAnswer.Failed, message);

    void Answer(PurchaseAnswer answer, string message = "")
    {
        if (Close()) answered(answer, message);
    }
}

/// <summary>The device's account: the own code, or that of another device.</summary>
public sealed class AccountSheet(SimulatedDevice device, string code, Action<string> chosen) : DeviceSheet(device)
{
    public string Code => code;

    /// <summary>Nothing typed is the own code. No, if there is no such code: then the sheet stays.</summary>
    public bool Confirm(string typed = "")
    {
        var known = typed.Trim() == "" ? code : SimulatedAccounts.Read(typed);
        if (known != null && Close()) chosen(known);
        return known != null;
    }

    public void Cancel() => Close();
}

public enum PurchaseAnswer { Paid, Cancelled, Failed }
