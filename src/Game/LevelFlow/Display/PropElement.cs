using Cubegrove.Game.Board;
using Cubegrove.Game.Player;
using Cubegrove.Game.Tutorials;
namespace Cubegrove.Game.LevelFlow;

/// <summary>Button of a booster that is used during a level. Shows how many the player has, or which level unlocks it.</summary>
public sealed class PropElement : Node
{
    const float Size = 124;

    readonly Picture mRays = new("ui/rays") { Width = 2 * Size, Floats = true };
    readonly Button mBG = new("ui/booster") { Width = Size, Height = Size + 8 };
    readonly Picture mIcon = new("ui/blank") { Wide = true, Tall = true }, mLock = Picture("ui/lock", Normal);
    readonly Badge
        mNumBG_Yellow = Badge(Gold).At(BottomRight, over: 4),
        mNumBG_Red = Badge(Red).At(BottomRight, over: 4),
        mUnlock = Badge(Violet, "FromLevel").At(Bottom, over: 4);
    readonly Node mSelectEffect;
    int shownUnlock;

    public PropElement(PrizeKind kind)
    {
        mKind = kind;
        mIcon.Image = GameUtils.GetBoosterSpriteName(kind);
        mNumBG_Red.Caption.Show("+");
        mSelectEffect = EffectLayer(kind switch
        {
            PrizeKind.prop_hammer => "hammer-select",
            PrizeKind.prop_rocket_cross => "cross-select",
            _ => "wheel-select",
        });
        Add(mRays, mBG.With(mIcon, mLock, mNumBG_Yellow, mNumBG_Red, mUnlock), mSelectEffect);
        (mRays.Active, mSelectEffect.Active) = (false, false);
    }

    public PrizeKind mKind { get; }
    public bool mIsLock { get; private set; }

    /// <summary>Boosters whose buttons can be tapped: all (<see cref="PrizeKind.autoMax"/>), or during a guide one kind or none.</summary>
    public static PrizeKind mCurCanUseProp
    {
        get => RunningGame.Get<AllowedBooster>().Kind;
        set => RunningGame.Get<AllowedBooster>().Kind = value;
    }

    sealed class AllowedBooster
    {
        public PrizeKind Kind = PrizeKind.autoMax;
    }

    public event Action? Clicked
    {
        add => mBG.Clicked += value;
        remove => mBG.Clicked -= value;
    }

    /// <summary>Converts the kind of a booster in the inventory to the kind that the board knows.</summary>
    public static InLevelBoosterKind BoosterOf(PrizeKind kind) => kind switch
    {
        PrizeKind.prop_hammer => InLevelBoosterKind.hammer,
        PrizeKind.prop_rocket_cross => InLevelBoosterKind.rocket_cross,
        PrizeKind.prop_ferrisWheel => InLevelBoosterKind.ferrisWheel,
        _ => InLevelBoosterKind.none,
    };

    /// <summary>Zero-based index of the level that unlocks a booster. In gold levels, the hammer is unlocked one level later.</summary>
    public static int GetUnlockLevel(PrizeKind kind) =>
        kind == PrizeKind.prop_hammer && GamePlay.mLevelInfo is { kind: LevelKind.gold_level }
            ? 10
            : GamePropGuideManager.GetUnlockLevel(kind);

    /// <summary>Called in every frame.</summary>
    public void Refresh()
    {
        var chosen = GamePlay.mGameStatus.selectedBooster;
        var isChosen = chosen != InLevelBoosterKind.none && chosen == BoosterOf(mKind);
        var unlock = GetUnlockLevel(mKind);
        mIsLock = ProgressManager.Instance.currentLevelIndex < unlock;
        (mIcon.Active, mLock.Active, mUnlock.Active) = (!mIsLock, mIsLock, mIsLock);
        mBG.Image = mIsLock ? "ui/booster-locked" : "ui/booster";
        if (mIsLock && shownUnlock != unlock) mUnlock.Caption.Localise("FromLevel", (shownUnlock = unlock) + 1);

        var count = PlayerDataManager.Instance.inventory.CountOf(mKind);
        var showsCount = !mIsLock && chosen == InLevelBoosterKind.none;
        (mNumBG_Yellow.Active, mNumBG_Red.Active) = (showsCount && count > 0, showsCount && count == 0);
        if (mNumBG_Yellow.Active) mNumBG_Yellow.Caption.Show(count);

        var isOtherChosen = chosen != InLevelBoosterKind.none && !isChosen;
        var isForbidden = mCurCanUseProp != PrizeKind.autoMax && mCurCanUseProp != mKind;
        mBG.IgnoresTaps = mIsLock || isOtherChosen || isForbidden;
        if (isChosen != mRays.Active) ShowChosen(isChosen);
    }

    void ShowChosen(bool isChosen)
    {
        (mRays.Active, mSelectEffect.Active) = (isChosen, isChosen);
        Order = isChosen ? 1 : null;                         // above the other buttons, so that the rays cover them
        KillTweens();
        mRays.KillTweens();
        ScaleTo(isChosen ? 1.12f : 1, .2f).Ease(Ease.OutBack);
        if (!isChosen) return;
        mRays.Scale = default;
        mRays.ScaleTo(1, .3f).Ease(Ease.OutBack);
        mRays.TurnBy(-360, 12).Ease(Ease.Linear).Loop();
    }
}
