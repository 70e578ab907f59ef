namespace Cubegrove.Game.Teams;

/// <summary>A team of a ranking: a medal for the first three, and what its place brings.</summary>
public sealed class TeamRow : Element
{
    readonly Picture mBG, mMedal, mToken = Picture("ui/star", Small);
    readonly Text mTextRanking = Label(Violet), mTextTeamName = Heading(size: Normal).Left(), mTextScoreNum = Text(size: Small);
    readonly TeamIcon mTeamIcon = new();
    readonly Button mButtonPrize;

    public TeamRow() => Fill(mBG = Plate(Cream,
        mMedal = Picture("ui/place", Normal, mTextRanking), mTeamIcon,
        Column(mTextTeamName, Row(mToken, mTextScoreNum).Gap(Small).In(Left)).Gap(Small).Wide(),
        mButtonPrize = PictureButton("ui/chest-gold")));

    public void Show(int place, string name, int icon, int score, string token, bool isMine, bool hasPrize)
    {
        mBG.Image = isMine ? "ui/plate-gold" : "ui/plate-cream";
        mMedal.Image = place < 3 ? $"ui/medal-{place + 1}" : "ui/place";
        mTextRanking.Show(place + 1);
        mTeamIcon.Show(icon);
        mTextTeamName.Show(name);
        mToken.Image = token;
        mTextScoreNum.Show(score);
        (mButtonPrize.Active, mButtonPrize.Image) = (hasPrize, place switch { 0 => "ui/chest-gold", 1 => "ui/chest-silver", 2 => "ui/chest-bronze", _ => "ui/chest-wood" });
    }
}
