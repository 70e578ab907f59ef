using System.Numerics;
using Cubegrove.Game.Board;
namespace Cubegrove.Game.LevelFlow;

/// <summary>Counter of a goal in the display of a level. Shows how many pieces are still missing, or a tick.</summary>
public sealed class TargetElement : Node
{
    readonly Picture mIcon = new("ui/blank") { Wide = true, Tall = true }, mTick = Picture("ui/check", Normal).At(BottomRight);
    readonly Text mTextNum = Label(Violet).At(BottomRight, over: 8);

    int shownMissing;

    public LevelTarget? mTarget { get; private set; }

    public TargetElement()
    {
        Width = Height = 76;
        Add(mIcon, mTextNum, mTick);
    }

    public void SetTarget(LevelTarget goal)
    {
        var missing = goal.required - goal.arrived;
        if (mTarget != goal) mIcon.Image = GameUtils.GetTargetSpriteName(goal.itemType, goal.color);
        var hasDecreased = mTarget == goal && missing < shownMissing;
        (mTarget, shownMissing) = (goal, missing);
        (mTextNum.Active, mTick.Active) = (true, false);
        if (missing > 0 || goal.itemType == EItemType.gold_element) mTextNum.Show(missing);
        else if (MoreMayCome(goal.itemType)) mTextNum.Show(0);
        else (mTextNum.Active, mTick.Active) = (false, true);
        if (hasDecreased) PlayDecrease();
    }

    public bool IsDone => mTick.Active;

    /// <summary>Animates the counter when a collected piece has arrived.</summary>
    void PlayDecrease()
    {
        KillTweens();
        (Position, Turn) = (default, 0);
        new Sequence(this)
            .Append(ScaleTo(new Vector2(1.3f, 1.12f), .05f))
            .Append(ScaleTo(new Vector2(.9f, 1.12f), .08f))
            .Append(ScaleTo(new Vector2(1.06f, .96f), .08f))
            .Append(ScaleTo(1, .1f));
        if (IsDone) new Sequence(mTick).Append(mTick.ScaleTo(1.9f, .12f)).Append(mTick.ScaleTo(1, .3f).Ease(Ease.OutBack));
    }

    /// <summary>Lets the counter jump when all goals are reached.</summary>
    /// <param name="order">Zero-based position among the counters, which jump one after the other.</param>
    public void Rejoice(int order)
    {
        JumpTo(default, height: 16, .34f).Delay(order * .09f).Loop(2);
        ShakeTurn(.9f, 10, vibrato: 6).Delay(order * .09f);
    }

    /// <summary>True while bathtubs can still release bubbles, or grass generators grass.</summary>
    static bool MoreMayCome(EItemType type) => type switch
    {
        EItemType.bubble => IsGoalOpen(EItemType.bubbleBox_2_2),
        EItemType.grass => IsGoalOpen(EItemType.grass_generator),
        _ => false,
    };

    static bool IsGoalOpen(EItemType type) => GamePlay.Instance?.IsGoalTypeComplete(type) == false;
}
