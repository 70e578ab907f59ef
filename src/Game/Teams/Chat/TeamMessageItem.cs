using Cubegrove.Game.Backend;
namespace Cubegrove.Game.Teams;

/// <summary>Row of a message in the chat. The server can change the data of a message, such as the number of given lives.</summary>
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

    /// <summary>
    /// True if the row shows this message. Ids alone can't tell, because a message of the player has none until the server has
    /// confirmed it.
    /// </summary>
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
