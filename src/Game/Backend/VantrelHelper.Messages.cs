using System.Runtime.CompilerServices;
using Cubegrove.BackendSdk;
using Cubegrove.Game.Player;
using Cubegrove.Game.Teams;
namespace Cubegrove.Game.Backend;

public enum TeamMsgType { None, Join, Leave, Kick, Help, Chat }

/// <summary>What the members of the player's team write. The player's own lines stand there at once; the servers' answer takes their place.</summary>
partial class VantrelHelper
{
    /// <summary>The chat has at most so many lines until a server has answered.</summary>
    const int TeamChatMax = 10;
    /// <summary>So many lives can be had with one request.</summary>
    public const int HelpMax = 5;
    /// <summary>Coins for a life that the player gives.</summary>
    public const int HelpReward = 2;

    readonly Cache<List<TeamMessageData>> messages = new("TeamMsgCache");
    /// <summary>Own lines whose answer has not come yet, the newest first. Until then no other answer knows them.</summary>
    readonly List<TeamMessageData> underWay = [];
    Task turn = Task.CompletedTask;

    /// <summary>The newest come first.</summary>
    public IReadOnlyList<TeamMessageData> GetTeamMsgList() => messages.Value;

    public event Action? MessagesChanged;

    public void QueryTeamMsg(Action<bool>? answer = null)
    {
        Log.InEditor("查询社团信息");
        Ask(servers => InTurn(() => servers.TeamQueryMsg(userId)), Take, answer, asMember: true);
    }

    /// <summary>One question at a time: else lines would overtake each other, and old answers take new lines away.</summary>
    async Task<Answer<TeamBoard>?> InTurn(Func<Task<Answer<TeamBoard>?>> question)
    {
        var (before, over) = (turn, new TaskCompletionSource());
        turn = over.Task;
        try
        {
            await before;
            return await question();
        }
        finally { over.SetResult(); }
    }

    void Take(TeamBoard? board)
    {
        if (board != null) Show([.. underWay, .. board.teamMsgList.Select(Read)]);
    }

    TeamMessageData Read(TeamMsg message)
    {
        var content = JsonUtil.TryDeserialize<RawTeamMsgContent>(message.content) ?? new();
        return new()
        {
            Id = message.id,
            MsgType = Enum.IsDefined((TeamMsgType)message.category) ? (TeamMsgType)message.category : TeamMsgType.None,
            SenderIdMd5 = message.md5SenderId,
            SenderNickName = message.senderNickname,
            KickMemberMd5 = content.md5UserId,
            KickMemberNickName = content.kickedNickname,
            HelpMax = content.sumProgress,
            HelpCur = content.curProgress ?? [],
            Content = content.chatContent,
            SendTimeUnix = message.createTime,
        };
    }

    void Show(List<TeamMessageData> all)
    {
        messages.Value = all;
        MessagesChanged?.Invoke();
    }

    void Write(
        TeamMessageData own, IEnumerable<TeamMessageData> others, Func<VantrelSdk, Task<Answer<TeamBoard>?>> question, Action<bool>? answer,
        [CallerArgumentExpression(nameof(question))] string asked = "")
    {
        (own.SenderIdMd5, own.SenderNickName, own.SendTimeUnix) = (UserIdMD5, UserNameManager.Instance.UserName, ToServerTime(Clock.UtcNow));
        underWay.Insert(0, own);
        Show([own, .. others.Take(TeamChatMax - 1)]);
        Ask(servers => InTurn(() => question(servers)), board =>
        {
            underWay.Remove(own);
            Take(board);
        }, isDone =>
        {
            underWay.Remove(own);
            answer?.Invoke(isDone);
        }, asMember: true, asked: asked);
    }

    public void TeamChat(string text, Action<bool>? answer = null)
    {
        Log.InEditor($"社团聊天:{text}");
        Write(new() { MsgType = TeamMsgType.Chat, Content = text }, messages.Value, servers => servers.TeamChat(userId, text), answer);
    }

    /// <summary>Asks for lives. The new request takes the place of the old one.</summary>
    public void RequestTeamHelp(Action<bool>? answer = null)
    {
        Log.InEditor("请求社团帮助");
        Write(new() { MsgType = TeamMsgType.Help, HelpMax = HelpMax }, messages.Value.Where(message => !(message.IsMe && message.MsgType == TeamMsgType.Help)), servers => servers.TeamApplyHelps(userId), isDone =>
        {
            if (isDone) TeamLifeRequestManager.Instance.MarkRequestedNow();
            answer?.Invoke(isDone);
        });
    }

    /// <summary>Gives a life to whoever has asked for it, once. The thanks come at once.</summary>
    public void GiveTeamHelp(string messageId, Action<bool>? answer = null)
    {
        Log.InEditor("给予社团帮助");
        if (servers == null || messages.Value.Find(message => message.Id == messageId) is not { IsMe: false, HasHelped: false } request) return;
        request.HelpCur = [.. request.HelpCur, UserIdMD5];
        Show([.. messages.Value.Where(static message => message.MsgType != TeamMsgType.Help || message.HelpCur.Count < message.HelpMax)]);
        PlayerDataManager.Instance.Grant(Goods.Of(coins: HelpReward), ItemChangeReason.activity, CoinGainSource.activity);
        Ask(servers => servers.TeamGivingLife(userId, messageId), over: answer, asMember: true);
    }
}

/// <summary>A line on the team's board.</summary>
public sealed class TeamMessageData
{
    /// <summary>Empty for an own line that no server has seen yet.</summary>
    public string Id = "";
    public TeamMsgType MsgType;
    public string SenderIdMd5 = "", SenderNickName = "", KickMemberMd5 = "", KickMemberNickName = "";
    public int HelpMax;
    /// <summary>The team mates who have given a life.</summary>
    public List<string> HelpCur = [];
    public string Content = "";
    public long SendTimeUnix;

    public DateTime SendTime => VantrelHelper.FromServerTime(SendTimeUnix);
    public bool IsMe => SenderIdMd5 == VantrelHelper.Instance.UserIdMD5;
    public bool HasHelped => HelpCur.Contains(VantrelHelper.Instance.UserIdMD5);
    /// <summary>On its way to the servers.</summary>
    public bool IsSending => Id == "";
}

/// <summary>The details of a line, as servers write them.</summary>
sealed record RawTeamMsgContent(string md5UserId = "", string kickedNickname = "", string chatContent = "", int sumProgress = 0, List<string>? curProgress = null);
