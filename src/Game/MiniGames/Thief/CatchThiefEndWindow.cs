using Cubegrove.Engine.Figures;
using Cubegrove.Game.Player;
using Cubegrove.Game.Shop;
namespace Cubegrove.Game.MiniGames;

partial class CatchThiefEndWindow
{
    readonly Figure
        mThief = new("thief") { Position = new(60, -130), Scale = new(1.6f) },
        mFriend = new("pip") { Position = new(-140, -130), Scale = new(1.2f) };
    readonly Node mStage, mElementList = Row().Gap(Large), mPiggyBank = Picture("piggy/bank-3", Huge);
    readonly Bar mPiggyProgress = Bar();
    readonly Text mTextClose = Label(Violet, "TapToContinue", Large);
    readonly Space mOverlay = Overlay();

    public CatchThiefEndWindow() : base("CatchThiefTitle")
    {
        FillFree(
            mStage = new Node { Wide = true, Height = 260 }.With(Overlay().With(mThief, mFriend)),
            mElementList,
            Plate(Violet, mPiggyBank, mPiggyProgress),
            mTextClose);
        Add(mOverlay);
    }
}

/// <summary>
/// Shown when the player has caught the thief, with the reward and the
/// progress towards a free piggy bank. A tap anywhere closes the window.
/// </summary>
public sealed partial class CatchThiefEndWindow : WindowBase
{
    /// <summary>Seconds until the progress bar grows, the duration of that, and seconds until the window can be closed.</summary>
    const float ProgressDelay = .5f, ProgressSeconds = .5f, CloseDelay = .3f;

    static CatchThiefManager Thief => CatchThiefManager.Instance;
    static int Coins => PlayerDataManager.Instance.inventory.gold;

    RewardBundle prize = new();
    int coinsBefore;

    protected override void OnCreated()
    {
        mButtonClose.Active = false;
        CloseOnAnyTap();
    }

    protected override void OnShown()
    {
        ShowProgress();
        coinsBefore = Coins;
        prize = Thief.GrantCatchReward();
        ShowPrize();
        mThief.Play("caught", loops: true);
        mFriend.Play("cheer", loops: true);
        GameUtils.Reveal(mStage, mElementList);
        After(ProgressDelay, () =>
        {
            ShowProgress(ProgressSeconds);
            mOverlay.Celebrate(mElementList, "sound_turn_table_result");
        });
        (IsBlocked, mTextClose.Scale) = (true, default);
        After(CloseDelay, () =>
        {
            IsBlocked = false;
            mTextClose.ScaleTo(1, .4f).Ease(Ease.OutBack);
        });
    }

    protected override void OnHidden() => mOverlay.Clear();

    void ShowProgress(float seconds = 0)
    {
        const int needed = CatchThiefManager.CatchesForBank;
        mPiggyProgress.Show(Math.Min(Thief.Progress, needed), needed, seconds);
    }

    /// <summary>Shows the reward: coins and lives first, then the booster.</summary>
    void ShowPrize()
    {
        mElementList.Clear();
        var coinsAndLives = Goods.Of(coins: prize.gold, lives: prize.livesAdded);
        mElementList.Add(Items([.. coinsAndLives.ToPrizes(), .. (prize with { gold = 0, livesAdded = 0 }).ToPrizes()], Large));
    }

    /// <summary>Closes the window. If the progress is complete, the piggy bank flies to its entry on the home screen.</summary>
    protected override void OnClose()
    {
        PlayClick();
        if (Thief.IsProgressFull)
        {
            var (place, then) = (mPiggyBank.OnStage, TakeOnClosed());
            SetOnClosed(() => PiggyBankCollectObject.FlyFrom(place, then));
        }
        LeaveWithCoins(mElementList, prize.gold, coinsBefore);
    }
}
