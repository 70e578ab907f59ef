namespace Cubegrove.Game.Events;

/// <summary>Step for a number of wins in a row: a bud that opens when the player reaches it, and closes when the player falls.</summary>
public sealed class WinningStreakLvPoint : Node
{
    readonly Picture bud = new("streak/bud") { Width = 96 };
    readonly Text mTextNum = Label(Green, size: Large);
    bool hasPrize;

    public WinningStreakLvPoint() => Add(bud.With(mTextNum));

    public int Number { get; private set; }
    public bool IsPassed { get; private set; }

    public WinningStreakLvPoint Show(int number, bool hasPrize = false)
    {
        (Number, this.hasPrize) = (number, hasPrize);
        mTextNum.Show(number);
        return this;
    }

    public void SetPassed(bool passed)
    {
        IsPassed = passed;
        bud.Image = !passed ? "streak/bud" : hasPrize ? "streak/flower-prize" : "streak/flower";
        mTextNum.Style = Styles.Label(passed ? Gold : Green, Large);
    }

    /// <summary>Opens or closes the bud with an animation.</summary>
    public void Change(bool passed)
    {
        SetPassed(passed);
        bud.KillTweens();
        bud.Scale = new(passed ? .4f : 1.3f);
        bud.ScaleTo(1, .4f).Ease(passed ? Ease.OutBackBy(3) : Ease.OutCubic);
    }
}
