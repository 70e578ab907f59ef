using System.Runtime.CompilerServices;
using System.Security.Cryptography;
using System.Text;
using Cubegrove.BackendSdk;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Backend;

/// <summary>
/// The game's servers: whatever the game wants of them, it asks here. Who asks may give a call for the outcome, which comes once. What was answered
/// is kept, so it can be shown at any time, and an event tells that it has changed. Without any server, nothing is sent and nothing answers.
/// </summary>
public sealed partial class VantrelHelper
{
    readonly VantrelSdk? servers = RunningGame.ProvidedOrNone<ServerEntry>() is not { } entry ? null : new(
        new() { Server = entry.Address, Country = NativeSdkBridge.GetCountry() is { Length: > 0 } country ? country : "unknown", Version = $"{NativeSdkBridge.GetAppVersionCode()}" }, Log.InEditor, entry.Network);
    readonly Saved<string> userId = new("Vantrel_UserId");
    (string Of, string Text) md5 = ("", "");

    public VantrelHelper() => servers?.PrintInfo();

    public static VantrelHelper Instance => RunningGame.Get<VantrelHelper>();

    public bool HasServers => servers != null;
    public bool HasLogin => userId != "";

    /// <summary>By which others know the player. The id itself would let them play as this one.</summary>
    public string UserIdMD5
    {
        get
        {
            if (md5.Text == "" || md5.Of != userId) md5 = (userId, Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(userId))));
            return md5.Text;
        }
    }

    /// <summary>
    /// Asks the servers, and takes what they tell when it is done. However that ends, and be it by an error, "over" hears it once.
    /// The answer comes in a later step, also when the player has left the scene meanwhile.
    /// </summary>
    /// <param name="otherwise">Says of another code whether that is a success, too; nothing, if it is not expected.</param>
    /// <param name="asMember">Only members of a team may ask that. Who hears so is none any more.</param>
    /// <param name="isAwaited">The player has tapped something: a short tip says that nobody answers.</param>
    async void Ask<T>(
        Func<VantrelSdk, Task<Answer<T>?>> question, Action<T?>? take = null, Action<bool>? over = null, Func<int, T?, bool?>? otherwise = null, bool needsLogin = true, bool asMember = false,
        bool isAwaited = false, [CallerArgumentExpression(nameof(question))] string asked = "")
    {
        if (servers == null) return;
        var (isDone, player, team) = (false, userId.Value, TeamId);
        try
        {
            var answer = HasLogin || !needsLogin ? await question(servers) : null;
            if (answer == null && isAwaited) TellOfFailure(isDone: false);
            // an answer that comes when another account plays already speaks of the old one
            if (answer != null && (player == userId || !needsLogin))
            {
                isDone = answer.IsDone;
                if (isDone) take?.Invoke(answer.Value);
                else if (otherwise?.Invoke(answer.Code, answer.Value) is { } isSuccess) isDone = isSuccess;
                else if (asMember && answer.Code == Codes.InNoTeam)
                {
                    if (team == TeamId) LoseTeam();
                }
                else if (answer.Code == Codes.UnknownPlayer) BeginAnew();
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

    /// <summary>The older service takes plain forms. Without an answer nobody is called.</summary>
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
