using Cubegrove.Game.Backend;
namespace Cubegrove.Game.Teams;

/// <summary>Row that tells who has joined or left the team.</summary>
public sealed class TeamMessage_JoinLeave : TeamMessageItem
{
    readonly Text mTextDesc = Label(Violet, size: Small);

    public TeamMessage_JoinLeave() => Fill(new Picture("ui/pill").With(mTextDesc));

    public override void Refresh() => mTextDesc.Localise(
        mData.MsgType switch { TeamMsgType.Join => "UserJoinText", TeamMsgType.Leave => "UserLeaveText", _ => "UserKickText" },
        mData.MsgType == TeamMsgType.Kick ? mData.KickMemberNickName : mData.SenderNickName);
}
