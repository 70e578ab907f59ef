namespace Cubegrove.Game.Teams;

/// <summary>Row of a team in the standings. A tap offers to view the team; a tap on the prize explains who gets it.</summary>
public sealed class TeamBattleTeamElement : Element
{
    readonly Picture mBG;
    readonly Medal mMedal = new();
    readonly Text
        mTextTeamName = Heading(size: Normal).Left(),
        mTextScoreNum = Text(size: Small),
        mText_PrizeNum = Label(Violet, size: Small);
    readonly TeamIcon mTeamIcon = new();
    readonly Button mButtonPrize;
    Action onTeam = static () => { }, onPrize = static () => { };

    public TeamBattleTeamElement() => Fill(mBG = Plate(Cream,
        mMedal, mTeamIcon,
        Column(
            mTextTeamName,
            Row(Picture(TeamBattleManager.Instance.TokenPicture, Small), mTextScoreNum).Gap(Small).In(Left)).Gap(Small).Wide(),
        mButtonPrize = PictureButton("ui/coin").With(mText_PrizeNum.At(Bottom))));

    protected override void OnCreated()
    {
        ButtonListener.Get(mBG, scaleOnPress: false).onClick = _ => onTeam();
        mButtonPrize.Clicked += () => onPrize();
    }

    /// <summary>Shows a team. The callbacks receive the node that was tapped.</summary>
    public void Show(BattleTeam team, Action<Node, BattleTeam> onTeam, Action<Node> onPrize)
    {
        mBG.Image = team.IsMine ? "ui/plate-gold" : "ui/plate-cream";
        mMedal.Show(team.Place);
        mTeamIcon.Show(team.Logo);
        mTextTeamName.Show(team.Name);
        mTextScoreNum.Show(team.Score);
        var prize = TeamBattleManager.GetTeamPrize(team.Place);
        mButtonPrize.Active = prize != null;
        if (prize != null) mText_PrizeNum.Show(prize.Count);
        (this.onTeam, this.onPrize) = (() => onTeam(mTeamIcon, team), () => onPrize(mButtonPrize));
    }
}
