namespace Cubegrove.Game.Teams;

/// <summary>Row with a text that a member has written. The player's own messages stand at the right.</summary>
public sealed class TeamMessage_Chat : TeamMessageItem
{
    /// <summary>Width that long messages leave free, on the left or on the right. It shows whether the player has written them.</summary>
    const float Indent = 130;

    readonly Text mTextName = Heading(size: Normal).Left(), mTextTime = Text(size: Small).Pale(), mTextChat = Text();
    readonly Picture mLoading = Loading(Small);

    public TeamMessage_Chat(bool isOwn)
    {
        (mTextChat.Lines, mTextChat.BreaksWords, mTextChat.Anchor.X) = (0, true, 0);
        Pad = isOwn ? new(Indent, 0, 0, 0) : new(0, 0, Indent, 0);
        Fill(new Picture(isOwn ? "team/bubble-own" : "team/bubble") { Anchor = new(isOwn ? 1 : 0, 0) }
            .With(Column(Row(mTextName, mLoading, mTextTime).Wide(), mTextChat).Gap(Small)));
    }

    public override void Refresh()
    {
        mTextName.Show(mData.SenderNickName);
        mTextChat.Show(mData.Content);
        mLoading.Active = mData.IsSending;
        mTextTime.ShowAgo(Math.Max(0, (int)(Clock.UtcNow - mData.SendTime).TotalSeconds));     // the server's clock may be slightly ahead
    }
}
