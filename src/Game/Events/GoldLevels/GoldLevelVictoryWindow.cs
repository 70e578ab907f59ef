using Cubegrove.Game.Board;
using Cubegrove.Game.LevelFlow;
using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
using Cubegrove.Game.Shop;
namespace Cubegrove.Game.Events;

/// <summary>Shown at the end of a gold level. Each gold piece is worth a coin; a video doubles them. They are paid on the map.</summary>
public sealed partial class GoldLevelVictoryWindow : WindowBase
{
    readonly VideoOffer video = new(VideoPlacement.gold_level_double, "tryagain")
    {
        Offered = "2_goldgame_button_imp", Tapped = "2_goldgame_ad_click", Watched = "2_goldgame_ad_imp",
    };
    int coins;
    float shownGold;

    static GameStatus Status => GamePlay.mGameStatus;

    protected override void OnCreated()
    {
        Attach(new HidesBanner());
        Attach(video).Rewarded += OnVideoDouble;
        mButtonNext.Clicked += () => Leave(goesOn: true);
        mButtonAds.OnTap(video.Watch);
    }

    protected override void OnShown()
    {
        coins = CountGold();
        if (!Status.isRewarded) Reward(GamePlay.mLevelInfo);
        video.Offer(mButtonAds, coins > 0);
        ShowGold(0);
        CountTo(coins);
        Run(PlayStars());
        AudioManager.Instance.StopMusic();
        AudioManager.Instance.PlaySound("game_win");
    }

    protected override void OnHidden()
    {
        KillTweens();
        mOverlay.Clear();
    }

    /// <summary>Number of collected gold pieces. The goal's counter starts at 0 and goes down with each piece.</summary>
    static int CountGold()
    {
        var gold = GamePlay.Instance?.mTargetList.FirstOrDefault(static goal => goal.itemType == EItemType.gold_element);
        return gold == null ? 0 : gold.required - gold.collected;
    }

    void Reward(LevelInfo? level)
    {
        Status.isRewarded = true;
        PlayerDataManager.Instance.SetPlayerInLevel(false);
        GoldLevelManager.Instance.KeepCoins(coins);
        if (level == null) return;
        LevelAnalytics.SendSuccess(level);
        if (GoldLevelManager.Instance.GetGoldLevel(level.index) == null) return;     // a level that a designer tests
        TrackFirstPass(level.index);
        // the player gets the gold instead of this level's chest, so the chest counts as claimed
        var lastLevelWithClaimedChest = PlayerDataManager.Instance.inventory.hasGetProgressPrize;
        lastLevelWithClaimedChest.Value = Math.Max(lastLevelWithClaimedChest, level.index);
    }

    static void TrackFirstPass(int index)
    {
        if (index == ProgressManager.Instance.currentLevelIndex && index switch { 9 => "one", 29 => "two", _ => null } is { } which)
            AdjustEventTable.TrackOnce($"key_first_pass_gold_lv_{index + 1}", $"1_gold_{which}_pass_lv");
    }

    IEnumerator<Wait> PlayStars()
    {
        foreach (var star in mStarList) star.Empty();
        yield return Wait.Seconds(.5f);
        foreach (var star in mStarList)
        {
            star.Land(mUI, mOverlay);
            yield return Wait.Seconds(.3f);
        }
        yield return Wait.Seconds(.5f);
        mOverlay.Burst("confetti", new(0, mOverlay.Box.Height / 2 + 40), seconds: 6);
    }

    void CountTo(int gold) => Tween.To(this, 1, float.Lerp, () => shownGold, ShowGold, gold);

    void ShowGold(float gold)
    {
        shownGold = gold;
        mTextGoldNum.Show((int)gold);
    }

    void OnVideoDouble()
    {
        GoldLevelManager.Instance.KeepCoins(coins, isDoubled: true);
        mButtonAds.Active = false;
        AudioManager.Instance.PlaySound("sound_gold_collect");
        KillTweens();
        CountTo(2 * coins);
    }

    protected override void OnClose() => Leave(goesOn: false);

    void Leave(bool goesOn)
    {
        PlayClick();
        Status.autoOpenNextLevel = goesOn;
        IsBlocked = true;
        LevelExits.ToMap();
    }
}
