using Cubegrove.Game.Rankings;
namespace Cubegrove.Game.Events;

partial class RaceWindow
{
    /// <summary>Of a list. Beside the time that is left there is room at its left.</summary>
    protected readonly Node mHeader = new() { Wide = true };

    readonly Button mButtonBox = PictureButton("ui/chest-gold", Large);
    readonly Node mBottomGroup, mOwnPlace;
    readonly Text mTextRanking = Golden(Huge);
    readonly TextButton mButtonClaim;
    readonly RankingList? mList;
    readonly RankingCountry? country;

    RaceWindow(string title, IStandings race) : base(title, race)
    {
        this.race = race;
        mBottomGroup = Column(
            mOwnPlace = Plate(Violet, Label(Violet, "Rank").Wide(), mTextRanking, Label(Violet, "Rewards").Wide(), mButtonBox),
            Buttons(mButtonClaim = Button(Green, "Claim", size: Large))).Wide();
    }

    /// <param name="above">What stands over the ranking.</param>
    /// <param name="below">And under it.</param>
    /// <param name="writeTime">How the time that is left is written, where that is special.</param>
    protected RaceWindow(string title, IStandings race, Node? above = null, Node? below = null, Func<int, string>? writeTime = null) : this(title, race) => Fill(
        mHeader.With(Countdown.New(race.GetRemainingSeconds, writeTime), mButtonDetail.In(Right)),
        above ?? new Node { Active = false },
        Well(mList = new(FillRow)).Tall(),
        below ?? new Node { Active = false },
        mBottomGroup);

    protected RaceWindow(string title, IStandings race, RankingCountry country, Node below) : this(title, race) =>
        FillScene(this.country = country, new Node { Tall = true }, below, mBottomGroup);
}
