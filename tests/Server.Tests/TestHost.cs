using System.Collections.Concurrent;
using Cubegrove.Game.App;
using Cubegrove.Game.Backend;
namespace Cubegrove.Server.Tests;

/// <summary>Test server with the games connected to it. Its clock changes only when a test sets it.</summary>
sealed class TestHost : TimeProvider, IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory().FullName;
    readonly List<Client> clients = [];

    /// <param name="now">Time at which the server starts for the first time.</param>
    public TestHost(DateTimeOffset? now = null)
    {
        Now = now ?? Now;
        Server = new(Path.Combine(folder, "server.db"), this);
    }

    public GameServer Server { get; }

    /// <summary>Current time of the server, initially the same as in every test game.</summary>
    public DateTimeOffset Now { get; set; } = new(2023, 9, 10, 12, 0, 0, TimeSpan.Zero);
    public override DateTimeOffset GetUtcNow() => Now;

    public Client AddClient(Store? store = null, DataFolder? files = null)
    {
        var client = new Client(new("http://localhost"), () => new InProcessHandler(() => Server), store, files);
        clients.Add(client);
        return client;
    }

    /// <summary>New folder for the files that a device keeps between two games.</summary>
    public DataFolder NewFolder() => new(Path.Combine(folder, $"{Guid.NewGuid():N}"));

    public void Dispose()
    {
        clients.ForEach(static client => client.Dispose());
        Server.Dispose();
        Directory.Delete(folder, recursive: true);
    }
}

/// <summary>Base class for tests with their own server.</summary>
public abstract class ServerTestBase : IDisposable
{
    private protected readonly TestHost host = new();

    public void Dispose() => host.Dispose();
}

/// <summary>Complete game with its own device and connection to a server.</summary>
sealed class Client : IDisposable
{
    readonly VantrelSdk sdk;
    /// <summary>Completed when the answers that <see cref="HoldsAnswers"/> delays can arrive.</summary>
    TaskCompletionSource? answersReleased;
    /// <summary>
    /// Request whose answer <see cref="SendAndHoldAnswer"/> delays. The task is completed when the answer can arrive. Null when the
    /// server has answered.
    /// </summary>
    HeldRequest? heldRequest;
    volatile int runningRequests;

    public Client(Uri server, Func<HttpMessageHandler>? network = null, Store? store = null, DataFolder? files = null)
    {
        Game = TestGame.Start(store: store, files: files);
        HttpMessageHandler Connect() => new Connection(this, network?.Invoke() ?? new SocketsHttpHandler());
        Game.Running.Provide(new ServerEntry(server, Connect));
        sdk = new(new() { Server = server, Country = "de" }, Log.Info, Connect);
    }

    public TestGame Game { get; }
    /// <summary>Id of the player on the server.</summary>
    public string Id { get; private set; } = "";

    /// <summary>While true, requests reach the server, but their answers are lost.</summary>
    public bool LosesAnswers { get; set; }
    /// <summary>While true, requests don't reach the server.</summary>
    public bool IsOffline { get; set; }
    /// <summary>Paths of all requests so far. Requests are sent by other threads, so more can be added at any time.</summary>
    public ConcurrentQueue<string> RequestPaths { get; } = new();

    /// <summary>Raised before a request is sent, with its path and content.</summary>
    public event Action<string, byte[]>? Sending;

    /// <summary>While true, all answers are delayed, as by a slow server.</summary>
    public bool HoldsAnswers
    {
        set
        {
            if (value) answersReleased = new(TaskCreationOptions.RunContinuationsAsynchronously);
            else answersReleased?.SetResult();
        }
    }

    sealed record HeldRequest(string Path, TaskCompletionSource Release);

    /// <summary>Sends a request, and delays its answer until the returned action is called.</summary>
    /// <param name="path">Path of the request. Other requests may be running, and their answers are not delayed.</param>
    public Action SendAndHoldAnswer(string path, Action request)
    {
        var release = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
        heldRequest = new(path, release);
        request();
        RunUntil(() => heldRequest == null);
        return release.SetResult;
    }

    public Client LogIn(string name)
    {
        Id = Ask(servers => servers.UserUidLogin($"device of {name}", "deviceId"))!.Value!.userId;
        Save($"\"Name\":\"{name}\"");
        return this;
    }

    public void Save(string fields) => Assert.True(Ask(servers => servers.UserSaveData(Id, $$$"""{"userData":{{{{fields}}}}}"""))!.IsDone);

    /// <summary>Sends a request directly to the server and advances the game until the answer has arrived.</summary>
    public T Ask<T>(Func<VantrelSdk, Task<T>> question)
    {
        using var entry = Game.Running.Enter();
        var answer = question(sdk);
        RunUntil(() => answer.IsCompleted);
        return answer.Result;
    }

    /// <summary>Sends a request through the game and returns its success.</summary>
    public bool SendRequest(Action<VantrelHelper, Action<bool>> request)
    {
        using var entry = Game.Running.Enter();
        bool? answer = null;
        request(VantrelHelper.Instance, isDone => answer = isDone);
        RunUntil(() => answer != null);
        return answer!.Value;
    }

    /// <summary>Opens the map anew and advances the game until the condition holds.</summary>
    public void VisitMap(Func<bool> until)
    {
        using var entry = Game.Running.Enter();
        Game.Screen.Clear();
        Gallery.Scenes["level_Main"](1);
        RunUntil(until);
    }

    /// <summary>
    /// Advances the game until the condition holds, for ten minutes at most. While a request is running, the game runs at normal
    /// speed. If it ran faster, the game's time limits would be over before a busy machine could answer.
    /// </summary>
    public void RunUntil(Func<bool> condition)
    {
        const int frameMilliseconds = 16;
        using var entry = Game.Running.Enter();
        for (var end = DateTime.UtcNow.AddMinutes(10); !condition(); Thread.Sleep(1))
        {
            if (DateTime.UtcNow > end) throw new TimeoutException("What the test waits for does not happen.");
            for (var waited = 0; runningRequests > 0 && waited < frameMilliseconds; waited++) Thread.Sleep(1);
            Game.Step();
        }
    }

    /// <summary>Advances the game until it has handled the answers to all its requests.</summary>
    public void WaitForAnswers()
    {
        Game.Step();                                         // the test may have moved the clock, so that requests are due
        RunUntil(() => !Game.Running.Answers.IsAwaited);
    }

    public void Dispose()
    {
        sdk.Dispose();
        Game.Dispose();
    }

    /// <summary>The connection between the game and the server. It can fail or be slow.</summary>
    sealed class Connection(Client client, HttpMessageHandler network) : DelegatingHandler(network)
    {
        protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancel)
        {
            var path = request.RequestUri!.AbsolutePath.Replace(Wire.Root, "");
            client.RequestPaths.Enqueue(path);
            return await Answer(path, request, cancel);
        }

        async Task<HttpResponseMessage> Answer(string path, HttpRequestMessage request, CancellationToken cancel)
        {
            client.Sending?.Invoke(request.RequestUri!.AbsolutePath, await request.Content!.ReadAsByteArrayAsync(cancel));
            if (client.IsOffline) throw new HttpRequestException("There is no network.");
            Interlocked.Increment(ref client.runningRequests);
            HttpResponseMessage answer;
            try { answer = await base.SendAsync(request, cancel); }
            finally { Interlocked.Decrement(ref client.runningRequests); }
            if (client.answersReleased is { } released) await released.Task;
            if (client.heldRequest is { } held && held.Path == path)
            {
                client.heldRequest = null;
                await held.Release.Task;
            }
            return client.LosesAnswers ? throw new HttpRequestException("The answer is lost.") : answer;
        }
    }
}
