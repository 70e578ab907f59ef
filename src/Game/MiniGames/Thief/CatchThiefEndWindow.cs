using Cubegrove.Engine.Figures;
using Cubegrove.Game.Player;
using Cubegrove.Game.Shop;
namespace Cubegrove.Game.MiniGames;

partial class CatchThiefEndWindow
{
    readonly Figure mThief = new("thief") { Position = new(60, -130), Scale = new(1.6f) }, mFriend = new("pip") { Position = new(-140, -130), Scale = new(1.2f) };
    readonly Node mStage, mElementList = Row().Gap(Large), mPiggyBank = Picture("piggy/bank-3", Huge);
    readonly Bar mPiggyProgress = Bar();
    readonly Text mTextClose = Label(Violet, "TapToContinue", Large);
    readonly Space mSky = Sky();

    public CatchThiefEndWindow() : base("CatchThiefTitle")
    {
        FillFree(
            mStage = new Node { Wide = true, Height = 260 }.With(Sky().With(mThief, mFriend)),
            mElementList,
            Plate(Violet, mPiggyBank, mPiggyProgress),
            mTextClose);
        Add(mSky);
    }
}

/// <summary>The thief is caught: what that pays, and how far it is to a free piggy bank. A tap anywhere leads on.</summary>
public sealed partial class CatchThiefEndWindow : WindowBase
{
    const float UntilProgress = .5f, Grows = .5f, UntilClose = .3f;

    static CatchThiefManager Thief => CatchThiefManager.Instance;
    static int Coins => PlayerDataManager.Instance.inventory.gold;

    RewardBundle prize = new();
    int coinsBefore;

    protected override void OnCreated()
    {
        mButtonClose.Active = false;
        ButtonListener.Get(mBG, scaleOnPress: false).onClick = _ => OnClose();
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
        After(UntilProgress, () =>
        {
            ShowProgress(Grows);
            mSky.Celebrate(mElementList, "sound_turn_table_result");
        });
        (IsBlocked, mTextClose.Scale) = (true, default);
        After(UntilClose, () =>
        {
            IsBlocked = false;
            mTextClose.ScaleTo(1, .4f).Ease(Ease.OutBack);
        });
    }

    protected override void OnHidden() => mSky.Clear();

    void ShowProgress(float seconds = 0) => mPiggyProgress.Show(Math.Min(Thief.Progress, CatchThiefManager.CatchesForBank), CatchThiefManager.CatchesForBank, seconds);

    /// <summary>Coins and lives first, then the booster.</summary>
    void ShowPrize()
    {
        mElementList.Clear();
        var always = Goods.Of(coins: prize.gold, lives: prize.livesAdded);
        mElementList.Add(Items([.. always.ToPrizes(), .. (prize with { gold = 0, livesAdded = 0 }).ToPrizes()], Large));
    }

    /// <summary>The last catch before a bank is free is seen to open it.</summary>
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
