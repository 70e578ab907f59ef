using Cubegrove.Game.Events;
namespace Cubegrove.Game.Teams;

partial class TeamTreasureWindow
{
    readonly Button mButtonDetail = RoundButton(Blue, "ui/info");
    readonly TeamIcon mTeamIcon = new();
    readonly Text mTextTeamName = Label(Violet, size: Large).Left();
    readonly Bar mImageProgress = Bar();
    readonly TeamTreasureBoxElement[] mBoxList = [new("ui/chest-bronze", 1 / 3f), new("ui/chest-silver", 2 / 3f), new("ui/chest-gold", 1)];
    readonly RankingList mScrollRect;
    readonly Node mBottomGroup;
    readonly TextButton mButtonClaim = Button(Green, "Claim", size: Large);

    public TeamTreasureWindow() : base("TeamTreasureTittle") => FillScene("treasure/sea", null,
        new Node { Wide = true, Height = 200 }.With(Countdown.New(static () => 260_000).In(Top), mButtonDetail.In(TopRight)),
        new Picture("ui/plate-violet") { Wide = true }.With(Column(
            Row(mTeamIcon, mTextTeamName, Picture("ui/steering-wheel", Normal)).Wide(),
            new Node { Wide = true, Height = 128 }.With(mImageProgress.In(Bottom)).With(mBoxList)).Gap(Small).Wide()),
        Well(mScrollRect = new(static (row, member) => row.Show(member, "ui/steering-wheel", null, static (_, _) => { }))).Tall(),
        mBottomGroup = Buttons(mButtonClaim));
}
