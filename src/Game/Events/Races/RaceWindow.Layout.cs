namespace Cubegrove.Game.Events;

partial class RaceWindow
{
    readonly Button mButtonBox = PictureButton("ui/chest-gold", Large);
    readonly RankingList mList;
    readonly Node mBottomGroup, mOwnPlace;
    readonly Text mTextRanking = Golden(Huge);
    readonly TextButton mButtonClaim;

    /// <param name="above">What stands over the ranking.</param>
    /// <param name="below">And under it.</param>
    protected RaceWindow(string title, IStandings race, Node? above = null, Node? below = null) : base(title, race)
    {
        this.race = race;
        Fill(
            new Node { Wide = true }.With(Countdown.New(race.GetRemainingSeconds), mButtonDetail.In(Right)),
            above ?? new Node { Active = false },
            Well(mList = new(FillRow)).Tall(),
            below ?? new Node { Active = false },
            mBottomGroup = Column(
                mOwnPlace = Plate(Violet, Label(Violet, "Rank").Wide(), mTextRanking, Label(Violet, "Rewards").Wide(), mButtonBox),
                Buttons(mButtonClaim = Button(Green, "Claim", size: Large))).Wide());
    }
}
