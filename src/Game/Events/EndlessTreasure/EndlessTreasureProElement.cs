using System.Numerics;
using Cubegrove.Game.Player;
using Cubegrove.Game.Shop;
namespace Cubegrove.Game.Events;

/// <summary>A place in the window's row of gifts, and the gift that lies there just now. It comes from the place behind it.</summary>
public sealed class EndlessTreasureProElement : Node
{
    const int InLine = 2;
    const float Faded = .4f;

    /// <summary>All of the gift; it can move while its place stays.</summary>
    readonly Node mGroup = new() { Wide = true, Tall = true };
    readonly Picture mCard = new("gifts/card-free") { Wide = true, Tall = true };
    readonly Flow mPrizeList = Column().Gap(Small);
    readonly TextButton mButton = Button(Green, size: Large);
    readonly Picture mLock = Picture("ui/lock", Normal).At(TopRight, over: 6), mTick = Picture("ui/check", Huge).At(Middle);

    public int Stage { get; private set; }
    public EndlessTreasureProPrize Gift => EndlessTreasureProPrize.Stages[Stage];
    public Node Lock => mLock;

    public event Action? Taken;

    public EndlessTreasureProElement() =>
        Add(mGroup.With(mCard.With(Column(new Node { Tall = true }.With(mPrizeList), mButton).Gap(Small).Tall()), mLock, mTick));

    protected override void OnCreated() => mButton.Clicked += () => Taken?.Invoke();

    /// <param name="next">The one that can be taken now; those behind it are locked.</param>
    public void Show(int stage, int next)
    {
        Stage = stage;
        foreach (var part in (Node[])[mGroup, mTick])
        {
            part.KillTweens();
            (part.Scale, part.Position) = (Vector2.One, default);
        }
        mCard.Image = stage < next ? "gifts/card-taken" : !Gift.IsFree ? "gifts/card-cash" : stage > next ? "gifts/card-free" : "gifts/card-ready";
        (mTick.Active, mLock.Active) = (stage < next, stage > next);
        ShowPrizes();
        ShowButton(takesTaps: stage == next);
        mButton.Seen = stage >= next;                        // it keeps its room
        mPrizeList.Alpha = stage < next ? Faded : 1;
    }

    void ShowPrizes()
    {
        Prize[] things = [.. Gift.Content.ToLines()];
        mPrizeList.Clear();
        mPrizeList.Scale = new(things.Length switch { 1 => 1.5f, InLine => 1.25f, _ => 1 });
        foreach (var line in things.Chunk(InLine))
            mPrizeList.Add(Row([.. line.Select(static thing => PrizeDetailLayout.CellOf(thing))]).Gap(Large));
    }

    void ShowButton(bool takesTaps)
    {
        (mButton.IsNumb, mButton.Paint) = (!takesTaps, !takesTaps ? Grey : Green);
        if (Gift.ProductIndex is { } product) mButton.ShowPrice(product); else mButton.Caption.Say("Free");
    }

    // ---- what happens to it

    /// <summary>Fades: what was in it flies off.</summary>
    public void GiveAway() => (mButton.IsNumb, mButton.Seen, mPrizeList.Alpha) = (true, false, Faded);

    public void Tick()
    {
        (mTick.Active, mTick.Scale, mCard.Image) = (true, default, "gifts/card-taken");
        mTick.ScaleTo(1, .4f).Ease(Ease.OutBack);
    }

    public void Shrink(float seconds) => mGroup.ScaleTo(0, seconds);

    public void Unlock()
    {
        mLock.Active = false;
        if (Gift.IsFree) mCard.Image = "gifts/card-ready";
    }

    public void TakeTaps() => ShowButton(takesTaps: true);

    /// <summary>It can't be taken before the row has come to rest.</summary>
    public void Wait() => ShowButton(takesTaps: false);

    public void ComeFrom(EndlessTreasureProElement place, float seconds, float delay)
    {
        mGroup.Position = mGroup.PositionOn(place);
        mGroup.MoveTo(default, seconds).Ease(Ease.OutSine).Delay(delay);
    }

    public void PopIn(float seconds, float delay)
    {
        mGroup.Scale = default;
        mGroup.ScaleTo(1, seconds).Ease(Ease.OutSine).Delay(delay);
    }
}

/// <summary>A lock that has sprung open falls out of the picture.</summary>
sealed class EndlessTreasureLockDrop : Sheet
{
    const float Seconds = .92f, Aside = 300, Down = 1000, Leap = 450;

    public EndlessTreasureLockDrop() => this.With(Picture("ui/lock", Normal));

    public void Fall()
    {
        JumpTo(Position + new Vector2(Aside, -Down), Leap, Seconds).Ease(Ease.Linear).Then(() => Destroy());
        TurnBy(-110, Seconds).Ease(Ease.Linear);
    }
}
