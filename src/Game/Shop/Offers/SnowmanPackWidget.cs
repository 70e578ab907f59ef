using Cubegrove.Game.Events;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Shop;

/// <summary>Shows the progress of the player's snowman, and sells the removal of adverts to players who still see them.</summary>
public sealed class SnowmanPackWidget : SlideInBar
{
    const int OffersFromLevel = 21;
    /// <summary>Heights of the bar with and without the offer.</summary>
    const float High = 200, Low = 100;

    readonly Bar mSnowmanProgress = Bar();
    readonly Node mV_LineList = new() { Wide = true, Tall = true, Floats = true };
    readonly Node mShopItemGroup;
    readonly Actor mSnowman = new("snowman", 170, 220);

    public SnowmanPackWidget() => Fill(mBG.With(Column(
        Row(mSnowman, mSnowmanProgress.With(mV_LineList)).Wide(),
        mShopItemGroup = Row(Picture("ui/no-ads", Large), Label(Violet, "RemoveADS", Large).Wide(), mButtonBuy).Wide()).Wide().Inside()));

    protected override float From => -300;
    protected override float? To => mShopItemGroup.Active ? High : Low;

    protected override void OnShown()
    {
        mShopItemGroup.Active = !PlayerFacts.IsAdsRemoved && PlayerFacts.CurrentLevelIndex >= OffersFromLevel;
        ShowStage();
        base.OnShown();
    }

    void ShowStage()
    {
        var (snowman, target) = (SnowmanManager.Instance, SnowmanManager.Instance.StageTarget);
        mSnowmanProgress.Show(snowman.ProgressInCurStage, target);
        mV_LineList.Clear();
        for (var i = 1; i < target; i++)
            mV_LineList.Add(new Picture("ui/blank") { Width = 3, Height = 24, Tint = Violet.Ink, Anchor = new((float)i / target, .5f) });
        mSnowman.Figure.Play($"normal_stage{snowman.CurStage}", loops: true);
    }

    protected override void OnAdsRemoved()
    {
        mShopItemGroup.Active = false;
        Slide(Low);
    }
}
