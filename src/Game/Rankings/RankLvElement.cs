namespace Cubegrove.Game.Rankings;

/// <summary>Row of a player in the ranking, with the picture of the player's social account if it can be loaded.</summary>
public sealed class RankLvElement : MainGroup_Ranking_Level_Element
{
    readonly WebPicture picture = new();

    public RankLvElement() => mPortrait.Attach(picture);

    public override void Show(RankingEntry entry)
    {
        base.Show(entry);
        if (entry.Player.IsMe) mTextName.Localise("Me");
        picture.Show(entry.Player.EncryptUserId);
    }
}
