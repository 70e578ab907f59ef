using Cubegrove.Game.Events;
namespace Cubegrove.Game.Teams;

/// <summary>A team and its members.</summary>
[Draft]
public sealed partial class TeamInfoWindow : WindowBase
{
    public void Show(string name, string description, int icon, bool isMine, IReadOnlyList<Ranked> members)
    {
        mTeamIcon.Show(icon);
        mTextTeamName.Show(name);
        mTextTeamDesc.Show(description);
        mTextMemberNum.Show($"{members.Count}/50");
        mTextTeamScore_Num.Show(18_420);
        mTextWeeklyHelp_Num.Show(126);
        mTextRequiredLevel_Num.Show(50);
        (mButtonJoin.Active, mButtonLeave.Active, mButtonEdit.Active) = (!isMine, isMine, isMine);
        mContent.Show(members);
    }

    protected override void OnCreated() => mTeamIcon.Attach(new Floating(far: 4));
}
