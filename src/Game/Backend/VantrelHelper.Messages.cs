using System.Runtime.CompilerServices;
using Cubegrove.BackendSdk;
using Cubegrove.Game.Player;
using Cubegrove.Game.Teams;
namespace Cubegrove.Game.Backend;

public enum TeamMsgType { None, Join, Leave, Kick, Help, Chat }

/// <summary>
/// Chat of the player's team. A message of the player is shown at once. When the server has answered, its version of the message
/// is shown. Without an answer, the message disappears.
/// </summary>
partial class VantrelHelper
{
    /// <summary>Number of messages that are shown after the player has written one, until the server has answered.</summary>
    const int TeamChatMax = 10;
    /// <summary>Number of lives that team mates can give for one request.</summary>
    public const int HelpMax = 5;
    /// <summary>Coins that the player gets for giving a life.</summary>
    public const int GiftCoins = 2;

    readonly Cache<List<TeamMessageData>> messages = new("TeamMsgCache");
    /// <summary>
    /// Own messages that the server has not confirmed yet, the newest first. Answers to other requests don't contain them.
    /// </summary>
    readonly List<TeamMessageData> unconfirmed = [];
    /// <summary>Ids of requests for lives to which the player has given one. A delayed answer may show them without it.</summary>
    readonly HashSet<string> helped = [];
    /// <summary>Ids of requests for which the player has got coins: only once, even if he has to give the life again.</summary>
    readonly HashSet<string> rewarded = [];
    /// <summary>A delayed answer about the chat could replace a newer one and remove its messages.</summary>
    readonly RequestQueue chatRequests = new();

    /// <summary>Returns the messages, the newest first.</summary>
    public IReadOnlyList<TeamMessageData> GetTeamMsgList() => messages.Value;

    public event Action? MessagesChanged;

    public void QueryTeamMsg(Action<bool>? onDone = null)
    {
        Log.InEditor("查询社团信息");
        Ask(servers => chatRequests.Send(() => servers.TeamQueryMsg(userId)), Take, onDone, asMember: true);
    }

    void Take(TeamBoard? board)
    {
        if (board != null) Show([.. unconfirmed, .. board.teamMsgList.Select(Read)]);
    }

    TeamMessageData Read(TeamMsg message)
    {
        var content = JsonUtil.TryDeserialize<RawTeamMsgContent>(message.content) ?? new();
        var helpers = content.curProgress ?? [];
        if (helped.Contains(message.id) && !helpers.Contains(UserIdMD5)) helpers.Add(UserIdMD5);
        return new()
        {
            Id = message.id,
            MsgType = Enum.IsDefined((TeamMsgType)message.category) ? (TeamMsgType)message.category : TeamMsgType.None,
            SenderIdMd5 = message.md5SenderId,
            SenderNickName = message.senderNickname,
            KickMemberMd5 = content.md5UserId,
            KickMemberNickName = content.kickedNickname,
            HelpMax = content.sumProgress,
            HelpCur = helpers,
            Content = content.chatContent,
            SendTimeUnix = message.createTime,
        };
    }

    void Show(List<TeamMessageData> all)
    {
        messages.Value = all;
        MessagesChanged?.Invoke();
    }

    /// <summary>Shows a message of the player at once, and sends it to the server.</summary>
    /// <param name="others">The other messages to show until the server has answered.</param>
    void Write(
        TeamMessageData own, IEnumerable<TeamMessageData> others, Func<VantrelSdk, Task<Answer<TeamBoard>?>> request, Action<bool>? onDone,
        [CallerArgumentExpression(nameof(request))] string requestText = "")
    {
        (own.SenderIdMd5, own.SenderNickName) = (UserIdMD5, UserNameManager.Instance.UserName);
        own.SendTimeUnix = ToServerTime(Clock.UtcNow);
        unconfirmed.Insert(0, own);
        Show([own, .. others.Take(TeamChatMax - 1)]);
        Ask(servers => chatRequests.Send(() => request(servers)), board =>
        {
            unconfirmed.Remove(own);
            Take(board);
        }, isDone =>
        {
            unconfirmed.Remove(own);
            if (!isDone) Show([.. messages.Value.Where(message => message != own)]);
            onDone?.Invoke(isDone);
        }, asMember: true, isAwaited: true, requestText: requestText);
    }

    public void TeamChat(string text, Action<bool>? onDone = null)
    {
        Log.InEditor($"社团聊天:{text}");
        Write(new() { MsgType = TeamMsgType.Chat, Content = text }, messages.Value, servers => servers.TeamChat(userId, text), onDone);
    }

    /// <summary>Asks the team for lives. The new request replaces the player's last one.</summary>
    public void RequestTeamHelp(Action<bool>? onDone = null)
    {
        Log.InEditor("请求社团帮助");
        var request = new TeamMessageData { MsgType = TeamMsgType.Help, HelpMax = HelpMax };
        var others = messages.Value.Where(static message => !(message.IsMe && message.MsgType == TeamMsgType.Help));
        Write(request, others, servers => servers.TeamApplyHelps(userId), isDone =>
        {
            if (isDone) TeamLifeRequestManager.Instance.MarkRequestedNow();
            onDone?.Invoke(isDone);
        });
    }

    /// <summary>
    /// Gives a life to a team mate who has asked for some. Only one is possible per request. The player gets the coins without
    /// waiting for the server.
    /// </summary>
    /// <returns>True if the player has got coins.</returns>
    public bool GiveTeamHelp(string messageId, Action<bool>? onDone = null)
    {
        Log.InEditor("给予社团帮助");
        if (servers == null) return false;
        if (messages.Value.Find(message => message.Id == messageId) is not { IsMe: false, HasHelped: false } request) return false;
        helped.Add(messageId);
        request.HelpCur = [.. request.HelpCur, UserIdMD5];
        Show([.. messages.Value.Where(static message => message.MsgType != TeamMsgType.Help || message.HelpCur.Count < message.HelpMax)]);
        var isRewarded = rewarded.Add(messageId);
        if (isRewarded)
            PlayerDataManager.Instance.Grant(Goods.Of(coins: GiftCoins), ItemChangeReason.activity, CoinGainSource.activity);
        Ask(servers => servers.TeamGivingLife(userId, messageId), onDone: isGiven =>
        {
            if (!isGiven) helped.Remove(messageId);          // the next answer shows whether the player can try again
            onDone?.Invoke(isGiven);
        }, asMember: true);
        return isRewarded;
    }
}

/// <summary>Message in the chat of a team.</summary>
public sealed class TeamMessageData
{
    /// <summary>Empty for a message of the player that the server has not confirmed yet.</summary>
    public string Id = "";
    public TeamMsgType MsgType;
    public string SenderIdMd5 = "", SenderNickName = "", KickMemberMd5 = "", KickMemberNickName = "";
    /// <summary>Number of lives that the sender asks for.</summary>
    public int HelpMax;
    /// <summary>MD5 hashes of the ids of the members who have given a life.</summary>
    public List<string> HelpCur = [];
    public string Content = "";
    public long SendTimeUnix;

    public DateTime SendTime => VantrelHelper.FromServerTime(SendTimeUnix);
    public bool IsMe => SenderIdMd5 == VantrelHelper.Instance.UserIdMD5;
    public bool HasHelped => HelpCur.Contains(VantrelHelper.Instance.UserIdMD5);
    /// <summary>True until the server has confirmed the message.</summary>
    public bool IsSending => Id == "";
}

/// <summary>Details of a message in the format of the servers.</summary>
sealed record RawTeamMsgContent(
    string md5UserId = "",
    string kickedNickname = "",
    string chatContent = "",
    int sumProgress = 0,
    List<string>? curProgress = null);
