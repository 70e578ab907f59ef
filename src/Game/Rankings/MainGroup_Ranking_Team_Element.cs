using Cubegrove.BackendSdk;
namespace Cubegrove.Game.Rankings;

/// <summary>Row of a team in the ranking, with the number of members and the team's score.</summary>
public sealed class MainGroup_Ranking_Team_Element : RankingRow
{
    readonly Text mTextTeamName = Heading(size: Normal).Left(), mTextMemberNum = Text(size: Small), mTextScoreNum = Label(Green);
    readonly TeamIcon mTeamIcon = new();

    public MainGroup_Ranking_Team_Element() => FillPlate(
        mTeamIcon,
        Column(mTextTeamName, Row(Picture("ui/player", Small), mTextMemberNum).Gap(Small).In(Left)).Gap(Small).Wide(),
        new Picture("ui/badge-green").With(Row(Picture("ui/star", Small), mTextScoreNum).Gap(Small)));

    public void Show(int place, TeamTopInfo team)
    {
        ShowPlace(place, $"{place + 1}", isMine: false);
        mTeamIcon.Show(team.logo);
        mTextTeamName.Show(team.name);
        mTextMemberNum.Show($"{team.curMemberCount}/{team.maxMemberCount}");
        mTextScoreNum.Show(team.score);
        SetTeam(mTeamIcon, team.id);
    }
}
