using System.Numerics;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.Events;

/// <summary>Base of windows that show a trail of stones winding up the screen, with its prizes and the player's place.</summary>
public abstract partial class TrailWindow : BonusWindow
{
    readonly TrailManager trail;

    /// <summary>Returns the index of the player's stone after a number of won levels.</summary>
    protected abstract int StoneOfPlayer(int levelsWon);
    /// <summary>Returns the index of the stone with the prize of a step.</summary>
    protected abstract int StoneOfPrize(int step);
    /// <summary>Number written on a stone; empty for none.</summary>
    protected virtual string NumberOn(int stone) => "";
    /// <summary>Level that is written below a prize; null for none.</summary>
    protected virtual int? LevelOf(int step) => null;

    protected override void OnCreated()
    {
        base.OnCreated();
        foreach (var (step, box) in mPrizes.Index())
            box.OnTap(() => mBubble.ShowPrizes(box, trail.Steps[step].Prize.ToPrizes()));
        mFlag.Attach(new Hopping());
    }

    protected override RewardBundle ClaimPrize() => trail.ClaimPrize();
    /// <summary>Writes times as 30m, 2H or 1D, because some prizes last for days.</summary>
    protected override IReadOnlyList<PrizeShowItem> ItemsOf(RewardBundle prize) => prize.ToItems(GameUtils.FormatGiftTime);

    protected override void Refresh()
    {
        if (IsOffering) return;
        base.Refresh();
        var here = StoneOfPlayer(trail.LevelsWon);
        foreach (var (i, stone) in mStones.Index()) stone.Show(NumberOn(i), isPassed: i <= here);
        for (var step = 0; step < mPrizes.Length; step++)
        {
            var isTaken = step < trail.GetPrizeCount;
            (mPrizes[step].Active, mHasGet[step].Active) = (!isTaken, isTaken);
        }
        foreach (var (step, name) in mTextStepList.Index())
            if (LevelOf(step) is { } level) name.Localise("Level", level);
        mFlag.Anchor = mStones[here].Anchor;
        mFlag.ShowPlayer();
    }

    /// <summary>Returns the positions of the stones, at equal distances on a curve that swings from side to side.</summary>
    static Vector2[] PlaceStones(int stones, int turns)
    {
        const int samples = 400;
        const float width = .82f;                            // of the curve, as a fraction of the available width
        const float ratio = 1.25f;                           // of the height of the available space to its width
        var lengths = new float[samples + 1];                // of the curve, from its start to each sampled point
        for (var i = 1; i <= samples; i++)
        {
            var step = PointAt(i / (float)samples) - PointAt((i - 1) / (float)samples);
            lengths[i] = lengths[i - 1] + (step * new Vector2(1, ratio)).Length();
        }
        return [.. Enumerable.Range(0, stones).Select(PositionOf)];

        Vector2 PointAt(float part) => new(.5f - width / 2 * MathF.Cos(part * turns * MathF.PI), 1 - part);
        Vector2 PositionOf(int stone)
        {
            var distance = lengths[^1] * stone / (stones - 1) - 1e-4f;
            return PointAt(Array.FindIndex(lengths, length => length >= distance) / (float)samples);
        }
    }
}

/// <summary>Stone of the trail, which lights up when the player has reached it.</summary>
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
