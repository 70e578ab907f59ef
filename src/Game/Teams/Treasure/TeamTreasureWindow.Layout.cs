namespace Cubegrove.Game.Teams;

partial class TeamTreasureWindow
{
    readonly TeamIcon mTeamIcon = new();
    readonly Text mTextTeamName = Label(Violet, size: Large).Left();
    readonly Bar mImageProgress = Bar();
    readonly TeamTreasureBoxElement[] mBoxList =
    [
        new("ui/chest-bronze", "treasure/open-bronze"),
        new("ui/chest-silver", "treasure/open-silver"),
        new("ui/chest-gold", "treasure/open-gold"),
    ];
    readonly Picture mHead;
    readonly Space mOverlay = Overlay();

    public TeamTreasureWindow() : base("TeamTreasureTittle", TeamTreasureManager.Instance) => FillScene("treasure/sea", null,
        new Node { Wide = true, Height = 150 }.With(
            Countdown.New(TeamTreasureManager.Instance.GetRemainingSeconds).In(Top),
            mButtonDetail.In(TopRight)),
        mHead = new Picture("ui/plate-violet") { Wide = true }.With(Column(
            Row(mTeamIcon, mTextTeamName, Picture("ui/steering-wheel", Normal)).Wide(),
            new Node { Wide = true, Height = 196 }.With(mImageProgress.In(Bottom)).With(mBoxList)).Gap(Small).Wide()).With(mOverlay),
        Well(mScrollRect_Member, mNoTeam).Tall(),
        mBottomGroup);
}
