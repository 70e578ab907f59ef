using Cubegrove.Game.App;
using Cubegrove.Game.Backend;
namespace Cubegrove.Server.Tests;

/// <summary>A server, and games that play on it. Its clock stands still until a test puts it forward.</summary>
sealed class Town : TimeProvider, IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory().FullName;
    readonly List<Client> clients = [];

    public Town() => Server = new(Path.Combine(folder, "server.db"), this);

    public GameServer Server { get; }

    /// <summary>The same as in every game of a test.</summary>
    public DateTimeOffset Now { get; set; } = new(2023, 9, 10, 12, 0, 0, TimeSpan.Zero);
    public override DateTimeOffset GetUtcNow() => Now;

    public Client Arrive(Store? store = null, DataFolder? files = null)
    {
        var client = new Client(new("http://localhost"), () => new Shortcut(() => Server), store, files);
        clients.Add(client);
        return client;
    }

    /// <summary>What a device keeps when its game ends.</summary>
    public DataFolder NewFolder() => new(Path.Combine(folder, $"{Guid.NewGuid():N}"));

    public void Dispose()
    {
        clients.ForEach(static client => client.Dispose());
        Server.Dispose();
        Directory.Delete(folder, recursive: true);
    }
}

/// <summary>Each test has a town of its own.</summary>
public abstract class InTown : IDisposable
{
    private protected readonly Town town = new();

    public void Dispose() => town.Dispose();
}

/// <summary>A whole game on a device of its own, and its way to a server.</summary>
sealed class Client : IDisposable
{
    readonly VantrelSdk sdk;
    TaskCompletionSource? held, next;
    volatile int answered, onTheWay;

    public Client(Uri server, Func<HttpMessageHandler>? network = null, Store? store = null, DataFolder? files = null)
    {
        Game = TestGame.Start(store: store, files: files);
        HttpMessageHandler Road() => new Gate(this, network?.Invoke() ?? new SocketsHttpHandler());
        Game.Running.Provide(new ServerEntry(server, Road));
        sdk = new(new() { Server = server, Country = "de" }, Log.Info, Road);
    }

    public TestGame Game { get; }
    /// <summary>By which the server knows the player.</summary>
    public string Id { get; private set; } = "";

    /// <summary>The server hears everything, but nothing comes back.</summary>
    public bool LosesAnswers { get; set; }
    /// <summary>Nothing gets there.</summary>
    public bool IsCutOff { get; set; }
    /// <summary>The paths of all requests.</summary>
    public List<string> Asked { get; } = [];
    /// <summary>How many of them the server has dealt with.</summary>
    public int Answered => answered;

    /// <summary>Before a request sets out: its path and its bytes.</summary>
    public event Action<string, byte[]>? Sending;

    /// <summary>While this is set, all answers wait: a slow server.</summary>
    public bool HoldsAnswers
    {
        set
        {
            if (value) held = new(TaskCreationOptions.RunContinuationsAsynchronously);
            else held?.SetResult();
        }
    }

    /// <summary>Asks, and keeps the answer back until the call that it returns.</summary>
    public Action AskAndWait(Action request)
    {
        var late = next = new(TaskCreationOptions.RunContinuationsAsynchronously);
        request();
        Play(() => next == null);
        return late.SetResult;
    }

    public Client LogIn(string name)
    {
        Id = Ask(servers => servers.UserUidLogin($"device of {name}", "deviceId"))!.Value!.userId;
        Save($"\"Name\":\"{name}\"");
        return this;
    }

    public void Save(string fields) => Assert.True(Ask(servers => servers.UserSaveData(Id, $$$"""{"userData":{{{{fields}}}}}"""))!.IsDone);

    /// <summary>Asks on the game's own thread, and plays on until the answer is there.</summary>
    public T Ask<T>(Func<VantrelSdk, Task<T>> question)
    {
        using var entry = Game.Running.Enter();
        var answer = question(sdk);
        Play(() => answer.IsCompleted);
        return answer.Result;
    }

    /// <summary>The game itself asks, and hears how it went.</summary>
    public bool Do(Action<VantrelHelper, Action<bool>> request)
    {
        using var entry = Game.Running.Enter();
        bool? answer = null;
        request(VantrelHelper.Instance, isDone => answer = isDone);
        Play(() => answer != null);
        return answer!.Value;
    }

    public void VisitMap(Func<bool> until)
    {
        using var entry = Game.Running.Enter();
        Game.Screen.Clear();
        Gallery.Scenes["level_Main"](1);
        Play(until);
    }

    /// <summary>
    /// Servers answer in their own time. While one is busy the game goes no faster than for a player: on a loaded machine it would have lost
    /// its patience long before.
    /// </summary>
    public void Play(Func<bool> until)
    {
        const int stepOfAPlayer = 16;
        using var entry = Game.Running.Enter();
        for (var end = DateTime.UtcNow.AddMinutes(1); !until(); Thread.Sleep(1))
        {
            if (DateTime.UtcNow > end) throw new TimeoutException("What the test waits for does not happen.");
            for (var waited = 0; onTheWay > 0 && waited < stepOfAPlayer; waited++) Thread.Sleep(1);
            Game.Step();
        }
    }

    public void Dispose()
    {
        sdk.Dispose();
        Game.Dispose();
    }

    sealed class Gate(Client client, HttpMessageHandler road) : DelegatingHandler(road)
    {
        protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancel)
        {
            lock (client.Asked) client.Asked.Add(request.RequestUri!.AbsolutePath.Replace(Wire.Root, ""));
            client.Sending?.Invoke(request.RequestUri.AbsolutePath, await request.Content!.ReadAsByteArrayAsync(cancel));
            if (client.IsCutOff) throw new HttpRequestException("There is no network.");
            Interlocked.Increment(ref client.onTheWay);
            HttpResponseMessage answer;
            try { answer = await base.SendAsync(request, cancel); }
            finally { Interlocked.Decrement(ref client.onTheWay); }
            Interlocked.Increment(ref client.answered);
            if (client.held is { } held) await held.Task;
            if (Interlocked.Exchange(ref client.next, null) is { } late) await late.Task;
            return client.LosesAnswers ? throw new HttpRequestException("The answer is lost.") : answer;
        }
    }
}
