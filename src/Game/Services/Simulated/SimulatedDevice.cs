using System.Globalization;
using Cubegrove.Game.Shop;
namespace Cubegrove.Game.Services.Simulated;

/// <summary>
/// Simulates the phone on the desktop and in tests: host, adverts and services. Records every call and delivers its
/// messages in a later step. Its own windows are a <see cref="Sheet"/>, which the player or a test has to answer.
/// </summary>
public class SimulatedDevice : IHostDevice
{
    const int MostCalls = 10_000;

    readonly RunningGame game;
    readonly List<(string Name, Action Message)> held = [];

    public SimulatedDevice(RunningGame game, DataFolder files)
    {
        this.game = game;
        (Ads, Services, Store, Accounts) = (new(this), new(this), new(this, files), new(this, files));
        game.IsCovered = () => Sheet != null;
    }

    public bool IsAttached { get; set; } = true;
    public bool IsIos { get; set; }
    public string SystemLanguage { get; set; } = "en-US";
    public virtual bool IsNetworkReachable { get; set; } = true;
    public bool CanVibrate { get; set; }

    public SimulatedAds Ads { get; }
    public SimulatedServices Services { get; }
    public SimulatedStore Store { get; }
    public SimulatedAccounts Accounts { get; }
    IAdSdk IHostDevice.Ads => Ads;
    IServiceSdk IHostDevice.Services => Services;

    /// <summary>The device's own window over the game, which is paused until the window is closed.</summary>
    public DeviceSheet? Sheet { get; internal set; }

    /// <summary>Recorded calls in order, each with its arguments, separated by blanks. Very old ones are dropped.</summary>
    public List<string> Calls { get; } = new(MostCalls);

    /// <summary>Return values of host calls by name. Calls that are missing here return an empty string or 0.</summary>
    public Dictionary<string, object> Answers { get; } = new()
    {
        ["GetAbTestConfigType"] = 1,
        ["GetAppVersionCode"] = AppIdentity.VersionCode,
        ["GetPackageName"] = AppIdentity.Package,
        ["GetPlayerNetWorkInformation"] = "wifi",
        ["getCountry"] = "US",
    };

    /// <summary>True to delay all messages, as if answers came late. Setting it to false delivers them in order.</summary>
    public bool HoldsMessages
    {
        get;
        set
        {
            field = value;
            if (value) return;
            foreach (var (_, message) in held) game.Messages.Post(message);
            held.Clear();
        }
    }

    /// <summary>Delivers a delayed message now, possibly several times. With 0 times it is dropped.</summary>
    public void Release(string name, int times = 1)
    {
        var place = held.FindIndex(waiting => waiting.Name == name);
        if (place < 0)
        {
            var waitingNames = string.Join(", ", held.Select(static waiting => waiting.Name));
            throw new InvalidOperationException($"{name} does not wait. These do: {waitingNames}");
        }
        for (var i = 0; i < times; i++) game.Messages.Post(held[place].Message);
        held.RemoveAt(place);
    }

    /// <summary>Raised when the game asks the host to close it.</summary>
    public event Action? Exited;

    public virtual void Call(string hostClass, string method, params object[] arguments)
    {
        Record(method, arguments);
        if (method == "on_Exit") Exited?.Invoke();
        if (method == "BuyCoins") Store.Buy((string)arguments[0]);
        if (method == "FacebookLogin") Accounts.LogIn();
        if (method == "FacebookLogOut") Accounts.LogOut();
        if (method == "on_Rate") AppPages.OpenStore();
        if (method == "onSendMail") AppPages.OpenMail();
        if (method == "followUsOnFacebook")
        {
            AppPages.OpenFollow();
            Send("FaceBookPrize_CallBack");
        }
    }

    public string CallText(string hostClass, string method, params object[] arguments)
    {
        Record(method, arguments);
        if (method == "getIapJson") Store.Deliver();
        return Answers.GetValueOrDefault(method) as string ?? "";
    }

    public int CallInt(string hostClass, string method, params object[] arguments)
    {
        Record(method, arguments);
        return Answers.GetValueOrDefault(method) as int? ?? 0;
    }

    public void Vibrate(int kind) => Record("Vibrate", kind);

    public virtual void OpenPage(string address) => Record("OpenPage", address);

    /// <summary>Receives the messages of the device: name and text.</summary>
    public Action<string, string> Receiver { get; set; } = static (message, text) => GameInterfaceManager.Instance.Receive(message, text);

    public void Send(string message, string text = "") => Post(message, () => Receiver(message, text));

    internal void Post(string name, Action message)
    {
        if (HoldsMessages) held.Add((name, message));
        else game.Messages.Post(message);
    }

    internal void Record(string name, params ReadOnlySpan<object> with)
    {
        foreach (var part in with) name += string.Create(CultureInfo.InvariantCulture, $" {part}");
        if (Calls.Count == MostCalls) Calls.RemoveRange(0, MostCalls / 2);
        Calls.Add(name);
    }
}
