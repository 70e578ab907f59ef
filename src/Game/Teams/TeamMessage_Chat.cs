namespace Cubegrove.Game.Teams;

/// <summary>What a member has written: at the left, or at the right if it was the player.</summary>
public sealed class TeamMessage_Chat : Element
{
    const float Narrowest = 250, Widest = 540;

    readonly Text mTextName, mTextTime, mTextChat;

    public bool IsOwn { get; }

    public TeamMessage_Chat(string name, string text, string time, bool isOwn)
    {
        IsOwn = isOwn;
        mTextName = Heading(size: Normal).Left().Show(name);
        mTextTime = Text(size: Small).Pale().Show(time);
        mTextChat = Text().Show(text);
        (mTextChat.Lines, mTextChat.Anchor.X) = (0, 0);
        var bubble = new Picture(isOwn ? "team/bubble-own" : "team/bubble").With(Column(Row(mTextName, mTextTime).Wide(), mTextChat).Gap(Small).Wide());
        bubble.Width = Math.Clamp(text.Length * 15 + 90, Narrowest, Widest);
        bubble.Anchor.X = isOwn ? 1 : 0;
        Fill(bubble);
    }
}
