using Cubegrove.Game.Backend;
namespace Cubegrove.Game.Teams;

/// <summary>Row of the chat. Belongs to the same message, even when the server returns that message with other data.</summary>
public abstract class TeamMessageItem : Element
{
    public TeamMessageData mData { get; private set; } = new();

    /// <summary>Creates the row for a message. Returns null for an unknown kind, which a later version of the game may have sent.</summary>
    public static TeamMessageItem? For(TeamMessageData line) => line.MsgType switch
    {
        TeamMsgType.Chat => new TeamMessage_Chat(line.IsMe),
        TeamMsgType.Help => new TeamMessage_Help(),
        TeamMsgType.Join or TeamMsgType.Leave or TeamMsgType.Kick => new TeamMessage_JoinLeave(),
        _ => null,
    };

    /// <summary>True if the row shows this message. A message of the player has no id until the server has confirmed it.</summary>
    public bool Holds(TeamMessageData line) =>
        mData.MsgType == line.MsgType
        && (mData.Id == line.Id || mData.IsSending && line.IsMe)
        && mData.Content == line.Content
        && mData.IsMe == line.IsMe;

    public void SetData(TeamMessageData line)
    {
        mData = line;
        Refresh();
    }

    /// <summary>Updates the row. Also called once a second, because the row shows the age of the message.</summary>
    public abstract void Refresh();
}
