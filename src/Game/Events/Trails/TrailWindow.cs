using System.Numerics;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.Events;

/// <summary>Base of windows that show a trail: it winds from stone to stone up the screen, past the presents, and the player stands on it.</summary>
public abstract partial class TrailWindow : BonusWindow
{
    readonly TrailManager trail;

    /// <summary>Counted from 0, as all stones are.</summary>
    protected abstract int StoneAt(int levelsPassed);
    protected abstract int StoneOf(int step);
    /// <summary>The number on a stone of the way; most have none.</summary>
    protected virtual string NumberOn(int stone) => "";
    /// <summary>The level that a present waits for, where that is said.</summary>
    protected virtual int? LevelOf(int step) => null;

    protected override void OnCreated()
    {
        base.OnCreated();
        foreach (var (step, box) in mPrizes.Index())
            box.OnTap(() => mBubble.ShowPrizes(box, trail.Steps[step].Prize.ToPrizes()));
        mFlag.Attach(new Hopping());
    }

    protected override RewardBundle ClaimPrize() => trail.ClaimPrize();
    /// <summary>Some presents last for days.</summary>
    protected override IReadOnlyList<PrizeShowItem> ItemsOf(RewardBundle prize) => prize.ToItems(GameUtils.FormatGiftTime);
    /// <summary>What else waits can be taken until the next visit to the map.</summary>
    protected override void OnLeft() { }

    protected override void Refresh()
    {
        if (IsOffering) return;
        base.Refresh();
        var here = StoneAt(trail.Passed);
        foreach (var (i, stone) in mStones.Index()) stone.Show(NumberOn(i), isPassed: i <= here);
        for (var step = 0; step < mPrizes.Length; step++) (mPrizes[step].Active, mHasGet[step].Active) = (step >= trail.GetPrizeCount, step < trail.GetPrizeCount);
        foreach (var (step, name) in mTextStepList.Index())
            if (LevelOf(step) is { } level) name.Say("Level", level);
        mFlag.Anchor = mStones[here].Anchor;
        mFlag.ShowPlayer();
    }

    /// <summary>Where each stone lies: at equal distances on a curve that swings from side to side.</summary>
    static Vector2[] Wind(int stones, int turns)
    {
        const int samples = 400;
        const float width = .82f, tall = 1.25f;              // of the room, and for its width
        Vector2 At(float part) => new(.5f - width / 2 * MathF.Cos(part * turns * MathF.PI), 1 - part);
        var way = new float[samples + 1];
        for (var i = 1; i <= samples; i++) way[i] = way[i - 1] + ((At(i / (float)samples) - At((i - 1) / (float)samples)) * new Vector2(1, tall)).Length();
        return [.. Enumerable.Range(0, stones).Select(stone => At(Array.FindIndex(way, passed => passed >= way[^1] * stone / (stones - 1) - 1e-4f) / (float)samples))];
    }
}

/// <summary>Lights up once the player has come there.</summary>
public sealed class TrailStone : Picture
{
    readonly Text mText = Label(Violet, size: Small);

    public TrailStone() : base("trail/stone")
    {
        (Floats, Width) = (true, 64);
        Add(mText);
    }

    public void Show(string number, bool isPassed)
    {
        Image = isPassed ? "trail/stone-lit" : "trail/stone";
        mText.Show(number);
    }
}
