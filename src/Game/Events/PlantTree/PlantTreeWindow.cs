using Cubegrove.Game.Player;
namespace Cubegrove.Game.Events;

/// <summary>Shows the tree in its garden. If the player can water it, it is watered and grows as soon as the window opens.</summary>
public sealed partial class PlantTreeWindow : PrizeWindow
{
    const float SecondsBeforeWatering = .2f, WateringSeconds = 2, CountingSeconds = .5f;

    static PlantTreeManager Tree => PlantTreeManager.Instance;

    protected override RewardBundle ClaimPrize() => Tree.ClaimPrize();

    protected override void OnCreated()
    {
        mTextCountDown.Caption.Show(Tree.Days);
        mButtonDetail.OnTap(() => PanelHelper.ShowPanel<PlantTreeDetailWindow>());
    }

    protected override void OnShown()
    {
        base.OnShown();
        Tree.MarkShown();
        mTreeContent.Show(Tree.TreeProgress, hasWater: !Tree.HasGrownUpToday);
        if (Tree.CanGrowUp) Run(GrowUp());
    }

    protected override void Refresh()
    {
        base.Refresh();
        mText_1.Localise(
            CanClaim ? "YouDoIt"
            : Tree.IsPrizeClaimed ? "TreeSuccessText"
            : Tree.HasGrownUpToday ? "WaterTomorrow"
            : "Win5ToWater");
        foreach (var (i, drop) in mProgressElementList.Index()) drop.Image = i < Tree.LevelProgress ? "plant/drop" : "plant/drop-missing";
        mTextGold.Show(Tree.PrizeCoins);
    }

    IEnumerator<Wait> GrowUp()
    {
        IsBlocked = true;
        yield return Wait.Seconds(SecondsBeforeWatering);
        mTreeContent.Water();
        yield return Wait.Seconds(WateringSeconds);
        var coins = (float)Tree.PrizeCoins;
        Tree.GrowUp();
        mTreeContent.Grow(Tree.TreeProgress);
        Tween.To(mTextGold, CountingSeconds, float.Lerp, () => coins, value => mTextGold.Show((int)(coins = value)), Tree.PrizeCoins);
        AudioManager.Instance.PlaySound("sound_gold_collect");
        yield return Wait.Seconds(CountingSeconds);
        IsBlocked = false;
        Refresh();
    }
}
