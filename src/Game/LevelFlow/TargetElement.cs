using Cubegrove.Game.Board;
namespace Cubegrove.Game.LevelFlow;

/// <summary>A goal on the display: what is still to come, or a tick.</summary>
public sealed class TargetElement : Node
{
    readonly Picture mIcon = new("ui/blank") { Wide = true, Tall = true }, mTick = Picture("ui/check", Normal).At(BottomRight);
    readonly Text mTextNum = Label(Violet).At(BottomRight, over: 8);

    public LevelTarget? mTarget { get; private set; }

    public TargetElement()
    {
        Width = Height = 76;
        Add(mIcon, mTextNum, mTick);
    }

    public void SetTarget(LevelTarget goal)
    {
        if (mTarget != goal) mIcon.Image = GameUtils.GetTargetSpriteName(goal.itemType, goal.color);
        mTarget = goal;
        var missing = goal.required - goal.arrived;
        (mTextNum.Active, mTick.Active) = (true, false);
        if (missing > 0 || goal.itemType == EItemType.gold_element) mTextNum.Show(missing);
        else if (MoreMayCome(goal.itemType)) mTextNum.Show(0);
        else (mTextNum.Active, mTick.Active) = (false, true);
    }

    /// <summary>Boxes still hold bubbles, a generator still makes grass: the goal can grow again.</summary>
    static bool MoreMayCome(EItemType type) => type switch
    {
        EItemType.bubble => IsOpen(EItemType.bubbleBox_2_2),
        EItemType.grass => IsOpen(EItemType.grass_generator),
        _ => false,
    };

    static bool IsOpen(EItemType type) => GamePlay.Instance?.IsGoalTypeComplete(type) == false;
}
