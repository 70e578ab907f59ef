using Cubegrove.Game.Rewards;
namespace Cubegrove.Game.Events;

/// <summary>The rules: three stages, each with a prize, and those that are done on this weekend.</summary>
public sealed partial class SpaceMissionDetailWindow : WindowBase
{
    protected override void OnCreated()
    {
        ButtonListener.Get(mBG, scaleOnPress: false).onClick = _ => OnClose();
        foreach (var (stage, box) in mButtonBoxes.Index())
            box.Clicked += () =>
            {
                PlayClick();
                mBubble.Show(box, new PrizeDetailLayout(SpaceMissionManager.Stages[stage].Prize.Goods.ToPrizes()));
            };
    }

    protected override void OnShown()
    {
        mBG.Alpha = 0;
        mBG.FadeTo(.85f, .3f);
        GameUtils.Reveal(mObj_List);
        var done = SpaceMissionManager.Instance.StagesWon;
        mImageProgress.Show(done, mTicks.Length);
        for (var stage = 0; stage < mTicks.Length; stage++) mTicks[stage].Active = stage < done;
    }
}
