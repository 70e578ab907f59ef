using System.Runtime.CompilerServices;
using System.Security.Cryptography;
using System.Text;
using Cubegrove.BackendSdk;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Backend;

/// <summary>
/// Access to the game's servers. Each request that the game can send is a method of this class. Answers are saved, so that the
/// game can also show them later and without a connection, and C# events report changes. Nothing is sent if the game has no
/// server.
/// </summary>
public sealed partial class VantrelHelper
{
    readonly VantrelSdk? servers = Connect();
    readonly Saved<string> userId = new("Vantrel_UserId");
    /// <summary>The last calculated hash, and the id to which it belongs.</summary>
    (string Id, string Hash) md5 = ("", "");

    public VantrelHelper() => servers?.PrintInfo();

    static VantrelSdk? Connect()
    {
        if (RunningGame.ProvidedOrNone<ServerEntry>() is not { } entry) return null;
        var country = NativeSdkBridge.GetCountry();
        return new(
            new()
            {
                Server = entry.Address,
                Country = country is { Length: > 0 } ? country : "unknown",
                Version = $"{NativeSdkBridge.GetAppVersionCode()}",
            },
            Engine.Log.InEditor,
            entry.Network);
    }

    public static VantrelHelper Instance => RunningGame.Get<VantrelHelper>();

    public bool HasServers => servers != null;
    public bool HasLogin => userId != "";

    /// <summary>
    /// MD5 hash of the player's id, by which others know the player. With the id itself they could log in as this player.
    /// </summary>
    public string UserIdMD5
    {
        get
        {
            if (md5.Hash == "" || md5.Id != userId) md5 = (userId, Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(userId))));
            return md5.Hash;
        }
    }

    /// <summary>Sends a request. The answer arrives in a later frame, possibly after the player has left the scene.</summary>
    /// <param name="request">Calls the operation. The log takes the operation's name from the source text of this argument.</param>
    /// <param name="onSuccess">Receives the value of the answer after a success.</param>
    /// <param name="onDone">Called once at the end, even after an error. The argument is true after a success.</param>
    /// <param name="onOtherCode">
    /// Receives the code and value of an answer without success. Returns true if that counts as a success, too, false if it has
    /// handled the failure, and null to handle it as usual.
    /// </param>
    /// <param name="asMember">
    /// True for requests that only members of a team can send. If the server then says that the player is in no team, the game
    /// forgets the team.
    /// </param>
    /// <param name="isAwaited">True if the player waits for the answer. The game then shows a message if there is none.</param>
    async void Ask<T>(
        Func<VantrelSdk, Task<Answer<T>?>> request,
        Action<T?>? onSuccess = null,
        Action<bool>? onDone = null,
        Func<int, T?, bool?>? onOtherCode = null,
        bool needsLogin = true,
        bool asMember = false,
        bool isAwaited = false,
        [CallerArgumentExpression(nameof(request))] string requestText = "")
    {
        if (servers == null) return;
        var (isDone, player, team) = (false, userId.Value, TeamId);
        try
        {
            var answer = HasLogin || !needsLogin ? await request(servers) : null;
            if (answer == null && isAwaited) ShowNoConnection();
            // an answer for an account that has been replaced in the meantime is ignored
            if (answer != null && (player == userId || !needsLogin))
            {
                isDone = answer.IsDone;
                if (isDone) onSuccess?.Invoke(answer.Value);
                else if (onOtherCode?.Invoke(answer.Code, answer.Value) is { } isSuccess) isDone = isSuccess;
                else if (asMember && answer.Code == Codes.InNoTeam)
                {
                    if (team == TeamId) LoseTeam();
                }
                else if (answer.Code == Codes.UnknownPlayer) OnUnknownPlayer();
                else Log.Error($"执行VantrelSdk.{requestText.Split("servers.")[^1].Split('(')[0]}返回错误码:{answer.Code}");
            }
        }
        catch (Exception error)
        {
            isDone = false;
            RunningGame.Current.Report("A request to the servers", error);
        }
        onDone?.Invoke(isDone);
    }

    /// <summary>Writes to the log. The name of this class comes before each message, so that developers find all of them.</summary>
    static class Log
    {
        const string Name = "[VantrelHelper]";

        public static void Info(string text) => Engine.Log.Info(Name + text);
        public static void Error(string text) => Engine.Log.Error(Name + text);
        public static void InEditor(string text) => Engine.Log.InEditor(Name + text);
    }

    /// <summary>Sends a form to the older service. The callback receives null if the service doesn't answer.</summary>
    internal async void PostForm(string path, Action<string?>? answer, params (string Name, string Value)[] fields)
    {
        if (servers == null) return;
        try
        {
            var text = await servers.PostForm(path, fields);
            answer?.Invoke(text);
        }
        catch (Exception error) { RunningGame.Current.Report("CloudData", error); }
    }
}
