using Cubegrove.Engine.Effects;
using Cubegrove.Game.Board;
using Cubegrove.Game.Player;
using Cubegrove.Game.Tutorials;
namespace Cubegrove.Game.LevelFlow;

/// <summary>The button of a booster: how many there are, or from which level on. Light turns behind the one that was chosen.</summary>
public sealed class PropElement : Node
{
    const float Size = 124;

    readonly Picture mRays = new("ui/rays") { Width = 2 * Size, Floats = true };
    readonly Button mBG = new("ui/booster") { Width = Size, Height = Size + 8 };
    readonly Picture mIcon = new("ui/blank") { Wide = true, Tall = true }, mLock = Picture("ui/lock", Normal);
    readonly Badge mNumBG_Yellow = Badge(Gold).At(BottomRight, over: 4), mNumBG_Red = Badge(Red).At(BottomRight, over: 4), mUnlock = Badge(Violet, "FromLevel").At(Bottom, over: 4);
    readonly Node mSelectEffect;
    int shownUnlock;

    public PropElement(PrizeKind kind)
    {
        mKind = kind;
        mIcon.Image = GameUtils.GetBoosterSpriteName(kind);
        mNumBG_Red.Caption.Show("+");
        mSelectEffect = Sky().With(new Effect(kind switch
        {
            PrizeKind.prop_hammer => "hammer-select",
            PrizeKind.prop_rocket_cross => "cross-select",
            _ => "wheel-select",
        }));
        Add(mRays, mBG.With(mIcon, mLock, mNumBG_Yellow, mNumBG_Red, mUnlock), mSelectEffect);
        (mRays.Active, mSelectEffect.Active) = (false, false);
    }

    public PrizeKind mKind { get; }
    public bool mIsLock { get; private set; }

    /// <summary>Which of them a guide allows: all, one of them, or none.</summary>
    public static PrizeKind mCurCanUseProp
    {
        get => RunningGame.Get<Guided>().Kind;
        set => RunningGame.Get<Guided>().Kind = value;
    }

    sealed class Guided
    {
        public PrizeKind Kind = PrizeKind.autoMax;
    }

    public event Action? Clicked
    {
        add => mBG.Clicked += value;
        remove => mBG.Clicked -= value;
    }

    /// <summary>What waits for a tap on the board when this button was chosen.</summary>
    public static InLevelBoosterKind BoosterOf(PrizeKind kind) => kind switch
    {
        PrizeKind.prop_hammer => InLevelBoosterKind.hammer,
        PrizeKind.prop_rocket_cross => InLevelBoosterKind.rocket_cross,
        PrizeKind.prop_ferrisWheel => InLevelBoosterKind.ferrisWheel,
        _ => InLevelBoosterKind.none,
    };

    /// <summary>The level index from which on it can be used. In gold levels the hammer waits one level longer.</summary>
    public static int GetUnlockLevel(PrizeKind kind) =>
        kind == PrizeKind.prop_hammer && GamePlay.mLevelInfo is { kind: LevelKind.gold_level } ? 10 : GamePropGuideManager.GetUnlockLevel(kind);

    /// <summary>Called in every step.</summary>
    public void Refresh()
    {
        var chosen = GamePlay.mGameStatus.selectedBooster;
        var isChosen = chosen != InLevelBoosterKind.none && chosen == BoosterOf(mKind);
        var unlock = GetUnlockLevel(mKind);
        mIsLock = ProgressManager.Instance.currentLevelIndex < unlock;
        (mIcon.Active, mLock.Active, mUnlock.Active) = (!mIsLock, mIsLock, mIsLock);
        mBG.Image = mIsLock ? "ui/booster-locked" : "ui/booster";
        if (mIsLock && shownUnlock != unlock) mUnlock.Caption.Say("FromLevel", (shownUnlock = unlock) + 1);

        var count = PlayerDataManager.Instance.inventory.CountOf(mKind);
        var showsCount = !mIsLock && chosen == InLevelBoosterKind.none;
        (mNumBG_Yellow.Active, mNumBG_Red.Active) = (showsCount && count > 0, showsCount && count == 0);
        if (mNumBG_Yellow.Active) mNumBG_Yellow.Caption.Show(count);

        mBG.IsNumb = mIsLock || chosen != InLevelBoosterKind.none && !isChosen || mCurCanUseProp != PrizeKind.autoMax && mCurCanUseProp != mKind;
        if (isChosen != mRays.Active) ShowChosen(isChosen);
    }

    void ShowChosen(bool isChosen)
    {
        (mRays.Active, mSelectEffect.Active) = (isChosen, isChosen);
        Order = isChosen ? 1 : null;                         // its light falls on the others
        KillTweens();
        mRays.KillTweens();
        ScaleTo(isChosen ? 1.12f : 1, .2f).Ease(Ease.OutBack);
        if (!isChosen) return;
        mRays.Scale = default;
        mRays.ScaleTo(1, .3f).Ease(Ease.OutBack);
        mRays.TurnBy(-360, 12).Ease(Ease.Linear).Loop();
    }
}
