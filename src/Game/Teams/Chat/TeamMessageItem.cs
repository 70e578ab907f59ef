using Cubegrove.Game.Backend;
namespace Cubegrove.Game.Teams;

/// <summary>A row of the chat. It stays with its line, whatever the servers make of that.</summary>
public abstract class TeamMessageItem : Element
{
    public TeamMessageData mData { get; private set; } = new();

    /// <summary>The row for a message; none for a kind that only a later release knows.</summary>
    public static TeamMessageItem? For(TeamMessageData line) => line.MsgType switch
    {
        TeamMsgType.Chat => new TeamMessage_Chat(line.IsMe),
        TeamMsgType.Help => new TeamMessage_Help(),
        TeamMsgType.Join or TeamMsgType.Leave or TeamMsgType.Kick => new TeamMessage_JoinLeave(),
        _ => null,
    };

    /// <summary>An own line has no number until a server has seen it.</summary>
    public bool Holds(TeamMessageData line) =>
        mData.MsgType == line.MsgType && (mData.Id == line.Id || mData.IsSending && line.IsMe) && mData.Content == line.Content && mData.IsMe == line.IsMe;

    public void SetData(TeamMessageData line)
    {
        mData = line;
        Refresh();
    }

    /// <summary>Called once a second, too: the row says how old it is.</summary>
    public abstract void Refresh();
}
