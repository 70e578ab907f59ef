using Cubegrove.Game.Player;
namespace Cubegrove.Game.Events;

/// <summary>Shell at one step of the dive. It contains a prize until the turtle arrives.</summary>
public sealed class DeepSeaElement : Node
{
    const float ShellWidth = 190;

    readonly Picture mShell = new("deep-sea/clam") { Width = ShellWidth }, mLip = new("deep-sea/clam-lip") { Width = ShellWidth };
    readonly Picture mTick = Picture("ui/check", Large).At(Middle, over: 0);
    readonly Picture mIcon = new("ui/blank") { Width = 92, Position = new(0, 16) };
    readonly Text mTextDesc = Label(Violet, size: Large);

    public DeepSeaElement(int step)
    {
        var number = Badge(Violet);
        number.Caption.Show(step);
        Add(mShell, mIcon, mLip, number.At(Bottom, over: -8), mTextDesc, mTick);
        mTextDesc.Position = new(46, -8);
    }

    public void Show(RewardBundle prize, bool isReached)
    {
        (mShell.Image, mLip.Image) = isReached
            ? ("deep-sea/clam-empty", "deep-sea/clam-lip-empty")
            : ("deep-sea/clam", "deep-sea/clam-lip");
        var thing = prize.ToPrizes().First();
        mIcon.Image = thing.Picture;
        mTextDesc.Show(thing.Count);
        (mTick.Active, mTextDesc.Active, mIcon.Alpha) = (isReached, !isReached, isReached ? .35f : 1);
    }
}

/// <summary>List of everything that the turtle has found so far, with one place for each kind of item.</summary>
public sealed class DeepSeaFinds : Element
{
    static readonly PrizeKind[] Kinds =
    [
        PrizeKind.gold, PrizeKind.prop_RandomPosRocket, PrizeKind.prop_RandomPosBomb,
        PrizeKind.prop_hammer, PrizeKind.prop_rocket_cross, PrizeKind.prop_ferrisWheel, PrizeKind.live_Infinite,
    ];

    readonly Node[] mElementList = [.. Kinds.Select(static _ => new Node { Width = 80, Height = 80 })];
    RewardBundle found = new();

    public DeepSeaFinds() => Fill(Row(mElementList).Gap(Small));

    public void Show(RewardBundle found)
    {
        this.found = found;
        foreach (var place in mElementList) place.Active = false;
        foreach (var thing in found.ToPrizes()) Fill(PlaceOf(thing), thing);
    }

    static void Fill(Node place, Prize thing)
    {
        place.Clear();
        place.Add(Item(thing));
        place.Active = true;
    }

    /// <summary>
    /// Returns the place to which a prize flies. If it is the first of its kind, the place stays empty until the prize arrives.
    /// </summary>
    public Node MakeRoomFor(RewardBundle prize)
    {
        var place = PlaceOf(prize.ToPrizes().First());
        if (!place.Active) place.Clear();
        place.Active = true;
        return place;
    }

    public void Take(RewardBundle prize)
    {
        found += prize;
        var place = PlaceOf(prize.ToPrizes().First());
        Fill(place, found.ToPrizes().First(thing => PlaceOf(thing) == place));
        place.ShakeScale(.3f, .25f);
    }

    Node PlaceOf(Prize thing) => mElementList[Math.Max(0, Array.FindIndex(Kinds, kind => Goods.PictureOf(kind) == thing.Picture))];
}
