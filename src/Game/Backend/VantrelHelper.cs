using System.Runtime.CompilerServices;
using System.Security.Cryptography;
using System.Text;
using Cubegrove.BackendSdk;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Backend;

/// <summary>
/// Access to the game's servers. Every request of the game is a method of this class. Most requests take a callback for the
/// outcome, which is called once. Answers are saved, so that they can be shown at any time, and events report changes. Without a
/// server nothing is sent.
/// </summary>
public sealed partial class VantrelHelper
{
    readonly VantrelSdk? servers = Connect();
    readonly Saved<string> userId = new("Vantrel_UserId");
    (string Of, string Text) md5 = ("", "");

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
            Log.InEditor,
            entry.Network);
    }

    public static VantrelHelper Instance => RunningGame.Get<VantrelHelper>();

    public bool HasServers => servers != null;
    public bool HasLogin => userId != "";

    /// <summary>
    /// MD5 hash of the player's id, which identifies the player for others. The id itself would allow them to act as this player.
    /// </summary>
    public string UserIdMD5
    {
        get
        {
            if (md5.Text == "" || md5.Of != userId) md5 = (userId, Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(userId))));
            return md5.Text;
        }
    }

    /// <summary>Sends a request. The answer arrives in a later frame, possibly after the player has left the scene.</summary>
    /// <param name="question">Calls the operation. The log takes the operation's name from the source text of this argument.</param>
    /// <param name="take">Receives the answer after a success.</param>
    /// <param name="over">Called once at the end, even after an error. The argument is true after a success.</param>
    /// <param name="otherwise">Handles other codes. Returns whether the code counts as a success, or null if it is unexpected.</param>
    /// <param name="asMember">
    /// True for requests that only members of a team can send. If the server refuses one, the player is in no team any more.
    /// </param>
    /// <param name="isAwaited">True if the player waits for the answer. A message is shown if no server answers.</param>
    async void Ask<T>(
        Func<VantrelSdk, Task<Answer<T>?>> question,
        Action<T?>? take = null,
        Action<bool>? over = null,
        Func<int, T?, bool?>? otherwise = null,
        bool needsLogin = true,
        bool asMember = false,
        bool isAwaited = false,
        [CallerArgumentExpression(nameof(question))] string asked = "")
    {
        if (servers == null) return;
        var (isDone, player, team) = (false, userId.Value, TeamId);
        try
        {
            var answer = HasLogin || !needsLogin ? await question(servers) : null;
            if (answer == null && isAwaited) TellOfFailure(isDone: false);
            // ignores answers for an account that has been replaced in the meantime
            if (answer != null && (player == userId || !needsLogin))
            {
                isDone = answer.IsDone;
                if (isDone) take?.Invoke(answer.Value);
                else if (otherwise?.Invoke(answer.Code, answer.Value) is { } isSuccess) isDone = isSuccess;
                else if (asMember && answer.Code == Codes.InNoTeam)
                {
                    if (team == TeamId) LoseTeam();
                }
                else if (answer.Code == Codes.UnknownPlayer) OnUnknownPlayer();
                else Log.Error($"执行VantrelSdk.{asked.Split("servers.")[1].Split('(')[0]}返回错误码:{answer.Code}");
            }
        }
        catch (Exception error)
        {
            isDone = false;
            RunningGame.Current.Report("A request to the servers", error);
        }
        over?.Invoke(isDone);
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
