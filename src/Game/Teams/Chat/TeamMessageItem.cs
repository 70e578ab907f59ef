using Cubegrove.Game.Backend;
namespace Cubegrove.Game.Teams;

/// <summary>Row of a message in the chat. The server can change the data of a message, such as the number of given lives.</summary>
public abstract class TeamMessageItem : Element
{
    public TeamMessageData mData { get; private set; } = new();

    /// <summary>Creates the row for a message. Returns null for an unknown kind, which a later version of the game may have sent.</summary>
    public static TeamMessageItem? For(TeamMessageData message) => message.MsgType switch
    {
        TeamMsgType.Chat => new TeamMessage_Chat(message.IsMe),
        TeamMsgType.Help => new TeamMessage_Help(),
        TeamMsgType.Join or TeamMsgType.Leave or TeamMsgType.Kick => new TeamMessage_JoinLeave(),
        _ => null,
    };

    /// <summary>
    /// True if the row shows this message. Ids alone can't tell, because a message of the player has none until the server has
    /// confirmed it.
    /// </summary>
    public bool Holds(TeamMessageData message) =>
        mData.MsgType == message.MsgType
        && (mData.Id == message.Id || mData.IsSending && message.IsMe)
        && mData.Content == message.Content
        && mData.IsMe == message.IsMe;

    public void SetData(TeamMessageData message)
    {
        mData = message;
        Refresh();
    }

    /// <summary>Updates the row. Also called once a second, because the row shows the age of the message.</summary>
    public abstract void Refresh();
}
