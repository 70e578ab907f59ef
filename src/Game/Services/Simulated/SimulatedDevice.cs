using System.Globalization;
using System.Text;
using Cubegrove.Game.Shop;
namespace Cubegrove.Game.Services.Simulated;

/// <summary>
/// Simulates the phone on the desktop and in tests. Records every call, and delivers its messages in a later step.
/// Shows adverts, purchases and log-ins as a dialog (<see cref="Sheet"/>), which the player or a test has to answer.
/// </summary>
public class SimulatedDevice : IHostDevice
{
    const int MaxCalls = 10_000;
    const string TestGroup = "GetAbTestConfigType", TestGroupFile = "test-group.txt";

    readonly RunningGame game;
    readonly DataFolder files;
    readonly List<(string Name, Action Message)> held = [];

    public SimulatedDevice(RunningGame game, DataFolder files)
    {
        (this.game, this.files) = (game, files);
        (Ads, Services, Store, Accounts) = (new(this), new(this), new(this), new(this));
        if (int.TryParse(ReadText(TestGroupFile), CultureInfo.InvariantCulture, out var group)) Answers[TestGroup] = group;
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

    /// <summary>The dialog that is open over the game, if any. The game is paused until it is closed.</summary>
    public DeviceSheet? Sheet { get; internal set; }

    /// <summary>The recorded calls in their order: name and arguments, separated by spaces. Very old ones are removed.</summary>
    public List<string> Calls { get; } = new(MaxCalls);

    /// <summary>Return values of calls, by name. Calls that are missing here return an empty string or 0.</summary>
    public Dictionary<string, object> Answers { get; } = new()
    {
        [TestGroup] = 1,
        ["GetAppVersionCode"] = AppIdentity.VersionCode,
        ["GetPackageName"] = AppIdentity.Package,
        ["GetPlayerNetWorkInformation"] = "wifi",
        ["getCountry"] = "US",
    };

    /// <summary>True to hold back all messages, to simulate late answers. Setting it to false delivers them in order.</summary>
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

    /// <summary>Delivers a message that is held back, once or several times. With 0 times it is dropped.</summary>
    public void Release(string name, int times = 1)
    {
        var index = held.FindIndex(waiting => waiting.Name == name);
        if (index < 0)
        {
            var waitingNames = string.Join(", ", held.Select(static waiting => waiting.Name));
            throw new InvalidOperationException($"{name} isn't held back. These messages are: {waitingNames}");
        }
        for (var i = 0; i < times; i++) game.Messages.Post(held[index].Message);
        held.RemoveAt(index);
    }

    /// <summary>Raised when the game asks the phone to close it.</summary>
    public event Action? Exited;

    public virtual void Call(string hostClass, string method, params object[] arguments)
    {
        Record(method, arguments);
        if (method == "on_Exit") Exited?.Invoke();
        if (method == "BuyCoins") Store.Buy((string)arguments[0]);
        if (method == "FacebookLogin") Accounts.LogIn();
        if (method == "FacebookLogOut") Accounts.LogOut();
        if (method == "SetAbTestConfigType") SetTestGroup((int)arguments[0]);
        if (method == "on_Rate") AppPages.OpenStore();
        if (method == "onSendMail") AppPages.OpenMail();
        if (method == "followUsOnFacebook")
        {
            AppPages.OpenFollow();
            Send("FaceBookPrize_CallBack");
        }
    }

    /// <summary>Moves the player to another test group, also for later starts of the game.</summary>
    void SetTestGroup(int group)
    {
        Answers[TestGroup] = group;
        SaveText(TestGroupFile, string.Create(CultureInfo.InvariantCulture, $"{group}"));
    }

    public string CallText(string hostClass, string method, params object[] arguments)
    {
        Record(method, arguments);
        if (method == "getIapJson") Store.DeliverPending();
        return Answers.GetValueOrDefault(method) as string ?? "";
    }

    public int CallInt(string hostClass, string method, params object[] arguments)
    {
        Record(method, arguments);
        return Answers.GetValueOrDefault(method) as int? ?? 0;
    }

    public void Vibrate(int kind) => Record("Vibrate", kind);

    public virtual void OpenPage(string address) => Record("OpenPage", address);

    /// <summary>Called with the name and the text of each message that the phone sends.</summary>
    public Action<string, string> Receiver { get; set; } = static (message, text) => GameInterfaceManager.Instance.Receive(message, text);

    public void Send(string message, string text = "") => Post(message, () => Receiver(message, text));

    internal void Post(string name, Action message)
    {
        if (HoldsMessages) held.Add((name, message));
        else game.Messages.Post(message);
    }

    /// <summary>Reads a text that the phone has saved. Returns an empty text if there is none.</summary>
    internal string ReadText(string file) => Encoding.UTF8.GetString(files.Read(file) ?? []);

    /// <summary>Saves a text for later starts. If that fails, the error is logged and the old text remains.</summary>
    internal void SaveText(string file, string text)
    {
        try { files.Replace(file, Encoding.UTF8.GetBytes(text)); }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException) { Log.Error(error.Message); }
    }

    internal void Record(string name, params ReadOnlySpan<object> with)
    {
        foreach (var part in with) name += string.Create(CultureInfo.InvariantCulture, $" {part}");
        if (Calls.Count == MaxCalls) Calls.RemoveRange(0, MaxCalls / 2);
        Calls.Add(name);
    }
}
