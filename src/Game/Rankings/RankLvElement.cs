namespace Cubegrove.Game.Rankings;

/// <summary>The same for friends: with the pictures of their social accounts, where a program knows them.</summary>
public sealed class RankLvElement : MainGroup_Ranking_Level_Element
{
    readonly WebPicture picture = new();

    public RankLvElement() => mPortrait.Attach(picture);

    public override void Show(RankingEntry entry)
    {
        base.Show(entry);
        if (entry.Player.IsMe) mTextName.Say("Me");
        picture.Show(entry.Player.EncryptUserId);
    }
}
