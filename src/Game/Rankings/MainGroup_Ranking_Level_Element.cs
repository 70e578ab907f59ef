namespace Cubegrove.Game.Rankings;

/// <summary>What the ranking says of a player.</summary>
/// <param name="Place">Counts from 0.</param>
public sealed record RankRow(int Place, string Name, string Team, int Portrait, int Level, bool HasGoldFrame);

/// <summary>A player of the ranking, with the team and the level reached.</summary>
public sealed class MainGroup_Ranking_Level_Element : Element
{
    readonly Picture mBG, mMedal;
    readonly Text mTextRanking = Label(Violet), mTextName = Text().Left(), mText_TeamName = Heading(size: Small).Left(), mTextLevelNum = Label(Green);
    readonly Portrait mPortrait = Portrait();

    public MainGroup_Ranking_Level_Element() => Fill(mBG = Plate(Cream,
        mMedal = Picture("ui/place", Normal, mTextRanking), mPortrait,
        Column(mTextName, mText_TeamName).Gap(Small).Wide(),
        new Picture("ui/badge-green").With(mTextLevelNum)));

    public void Show(RankRow row, bool isMe)
    {
        mBG.Image = isMe ? "ui/plate-gold" : "ui/plate-cream";
        mMedal.Image = row.Place < 3 ? $"ui/medal-{row.Place + 1}" : "ui/place";
        mTextRanking.Show(row.Place + 1);
        mPortrait.Show(row.Portrait, row.HasGoldFrame);
        mTextName.Show(row.Name);
        mText_TeamName.Active = row.Team != "";
        mText_TeamName.Show(row.Team);
        mTextLevelNum.Say("Level", row.Level);
    }
}
