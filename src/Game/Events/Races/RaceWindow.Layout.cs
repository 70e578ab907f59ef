namespace Cubegrove.Game.Events;

partial class RaceWindow
{
    readonly Button mButtonBox = PictureButton("ui/chest-gold", Large);
    readonly RankingList mList;
    readonly Node mBottomGroup;
    readonly Text mTextRanking = Golden(Huge);
    readonly TextButton mButtonClaim;

    protected RaceWindow(string title, IStandings race) : base(title, race)
    {
        this.race = race;
        Fill(
            new Node { Wide = true }.With(Countdown.New(race.GetRemainingSeconds), mButtonDetail.In(Right)),
            Well(mList = new(FillRow)).Tall(),
            mBottomGroup = Column(
                Plate(Violet, Label(Violet, "Rank").Wide(), mTextRanking, Label(Violet, "Rewards").Wide(), mButtonBox),
                Buttons(mButtonClaim = Button(Green, "Claim", size: Large))).Wide());
    }
}
