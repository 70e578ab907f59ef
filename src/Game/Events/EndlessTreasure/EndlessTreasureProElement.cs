using System.Numerics;
using Cubegrove.Game.Player;
using Cubegrove.Game.Shop;
namespace Cubegrove.Game.Events;

/// <summary>One of the six places for gifts in the window. The gifts move from place to place when the player takes one.</summary>
public sealed class EndlessTreasureProElement : Node
{
    const int ItemsPerLine = 2;
    const float FadedAlpha = .4f;

    /// <summary>Contains all parts of the gift, so that they can move together while the place itself stays.</summary>
    readonly Node mGroup = new() { Wide = true, Tall = true };
    readonly Picture mCard = new("gifts/card-free") { Wide = true, Tall = true };
    readonly Flow mPrizeList = Column().Gap(Small);
    readonly TextButton mButton = Button(Green, size: Large);
    readonly Picture mLock = Picture("ui/lock", Normal).At(TopRight, over: 6), mTick = Picture("ui/check", Huge).At(Middle);

    /// <summary>Index of the gift that is shown at this place.</summary>
    public int Stage { get; private set; }
    public EndlessTreasureProPrize Gift => EndlessTreasureProPrize.Stages[Stage];
    public Node Lock => mLock;

    public event Action? Taken;

    public EndlessTreasureProElement() =>
        Add(mGroup.With(mCard.With(Column(new Node { Tall = true }.With(mPrizeList), mButton).Gap(Small).Tall()), mLock, mTick));

    protected override void OnCreated() => mButton.Clicked += () => Taken?.Invoke();

    /// <param name="next">Index of the gift that can be taken now. Those after it are locked.</param>
    public void Show(int stage, int next)
    {
        Stage = stage;
        foreach (var part in (Node[])[mGroup, mTick])
        {
            part.KillTweens();
            (part.Scale, part.Position) = (Vector2.One, default);
        }
        mCard.Image = CardFor(stage, next);
        (mTick.Active, mLock.Active) = (stage < next, stage > next);
        ShowPrizes();
        ShowButton(isEnabled: stage == next);
        mButton.IsVisible = stage >= next;                   // hidden like this, it still takes up its space
        mPrizeList.Alpha = stage < next ? FadedAlpha : 1;
    }

    string CardFor(int stage, int next)
    {
        if (stage < next) return "gifts/card-taken";
        if (!Gift.IsFree) return "gifts/card-cash";
        return stage > next ? "gifts/card-free" : "gifts/card-ready";
    }

    void ShowPrizes()
    {
        Prize[] things = [.. Gift.Content.ToPrizesCoinsFirst()];
        mPrizeList.Clear();
        mPrizeList.Scale = new(things.Length switch { 1 => 1.5f, ItemsPerLine => 1.25f, _ => 1 });
        foreach (var line in things.Chunk(ItemsPerLine))
            mPrizeList.Add(Row([.. line.Select(static thing => PrizeDetailLayout.CellOf(thing))]).Gap(Large));
    }

    void ShowButton(bool isEnabled)
    {
        (mButton.IgnoresTaps, mButton.Paint) = (!isEnabled, isEnabled ? Green : Grey);
        if (Gift.ProductIndex is { } product) mButton.ShowPrice(product); else mButton.Caption.Localise("Free");
    }

    // ---- steps of the animation, called by the window

    /// <summary>Fades the items of a taken gift, while copies of them fly to the player.</summary>
    public void FadeContent() => (mButton.IgnoresTaps, mButton.IsVisible, mPrizeList.Alpha) = (true, false, FadedAlpha);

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

    public void EnableButton() => ShowButton(isEnabled: true);

    /// <summary>Disables the button while the row still moves. <see cref="EnableButton"/> enables it.</summary>
    public void DisableButton() => ShowButton(isEnabled: false);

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

/// <summary>Opened lock that falls off the screen.</summary>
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
