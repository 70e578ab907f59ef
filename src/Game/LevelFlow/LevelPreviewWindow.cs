namespace Cubegrove.Game.LevelFlow;

/// <summary>Between choosing a level and playing it: what to collect, and which boosters to take along.</summary>
public sealed partial class LevelPreviewWindow : WindowBase
{
    public void Show(int level, bool hard, params ReadOnlySpan<(string Picture, int Count)> goals)
    {
        mTextTitle.Say("Level", level);
        mRibbon.Image = hard ? "ui/ribbon-violet" : "ui/ribbon-red";
        mBadgeHard.Active = hard;
        mGoals.Clear();
        foreach (var (picture, count) in goals) mGoals.Add(Item(picture, count.ToString(), Large));
    }

    public void ShowBoosters(int rockets, int bombs, int ballsFromLevel)
    {
        mSlotRocket.Show("board/rocket-h", rockets);
        mSlotBomb.Show("board/bomb", bombs);
        mSlotBall.Lock(ballsFromLevel);
    }

    protected override void OnCreated()
    {
        foreach (var slot in (Slot[])[mSlotRocket, mSlotBomb]) slot.Clicked += () => slot.Taken = !slot.Taken;
    }
}
