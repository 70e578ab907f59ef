using Cubegrove.Game.Rankings;
namespace Cubegrove.Game.Events;

partial class RaceWindow
{
    /// <summary>Row at the top, with the remaining time in the middle. Derived windows can add a node on the left.</summary>
    protected readonly Node mHeader = new() { Wide = true };

    readonly Button mButtonBox = PictureButton("ui/chest-gold", Large);
    readonly Node mBottomGroup, mOwnPlace;
    readonly Text mTextRanking = Golden(Huge), mTextPrizeDesc = Label(Violet);
    readonly TextButton mButtonClaim;
    readonly RankingList? mList;
    readonly RankingLandscape? landscape;

    RaceWindow(string title, IStandings race) : base(title, race)
    {
        this.race = race;
        mBottomGroup = Column(
            mOwnPlace = Plate(Violet,
                Label(Violet, "Rank").Wide(), mTextRanking, Label(Violet, "Rewards").Wide(), mButtonBox.With(mTextPrizeDesc.At(Bottom))),
            Buttons(mButtonClaim = Button(Green, "Claim", size: Large))).Wide();
    }

    /// <param name="above">Shown above the ranking.</param>
    /// <param name="below">Shown below the ranking.</param>
    /// <param name="formatTime">Formats the remaining seconds; null for the default format.</param>
    protected RaceWindow(string title, IStandings race, Node? above = null, Node? below = null, Func<int, string>? formatTime = null)
        : this(title, race) => Fill(
        mHeader.With(Countdown.New(race.GetRemainingSeconds, formatTime), mButtonDetail.In(Right)),
        above ?? new Node { Active = false },
        Well(mList = new(FillRow)).Tall(),
        below ?? new Node { Active = false },
        mBottomGroup);

    protected RaceWindow(string title, IStandings race, RankingLandscape landscape, Node below) : this(title, race) =>
        FillScene(this.landscape = landscape, new Node { Tall = true }, below, mBottomGroup);
}
