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

    public Client Arrive()
    {
        var client = new Client(new("http://localhost"), () => new Shortcut(new(Server)));
        clients.Add(client);
        return client;
    }

    public void Dispose()
    {
        clients.ForEach(static client => client.Dispose());
        Server.Dispose();
        Directory.Delete(folder, recursive: true);
    }
}

/// <summary>A whole game on a device of its own, and its way to a server.</summary>
sealed class Client : IDisposable
{
    readonly VantrelSdk sdk;

    public Client(Uri server, Func<HttpMessageHandler>? network = null)
    {
        Game = TestGame.Start();
        HttpMessageHandler Road() => new Gate(this, network?.Invoke() ?? new SocketsHttpHandler());
        Game.Running.Provide(new ServerEntry(server, Road));
        sdk = new(new() { Server = server, Country = "de" }, Log.Info, Road);
    }

    public TestGame Game { get; }
    /// <summary>By which the server knows the player.</summary>
    public string Id { get; private set; } = "";
    /// <summary>The server hears everything, but nothing comes back.</summary>
    public bool LosesAnswers { get; set; }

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

    /// <summary>Servers answer in their own time, not in that of the game.</summary>
    public void Play(Func<bool> until)
    {
        using var entry = Game.Running.Enter();
        for (var end = DateTime.UtcNow.AddMinutes(1); !until(); Thread.Sleep(1))
        {
            if (DateTime.UtcNow > end) throw new TimeoutException("What the test waits for does not happen.");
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
            var answer = await base.SendAsync(request, cancel);
            return client.LosesAnswers ? throw new HttpRequestException("The answer is lost.") : answer;
        }
    }
}
