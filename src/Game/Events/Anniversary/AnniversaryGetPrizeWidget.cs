namespace Cubegrove.Game.Events;

/// <summary>
/// Animation for a claimed prize, which flies from its slot to the middle of the screen. After a tap, the prize of the next stage appears
/// and flies into the slot. The player owns the claimed prize already when the animation begins.
/// </summary>
public sealed class AnniversaryGetPrizeWidget : Node
{
    /// <summary>Scale of a prize in the middle of the screen.</summary>
    const float LargeScale = 3;
    const float Darkening = .8f;

    readonly Darkness mShade = new();
    readonly Text mTextTitle = Golden(Huge).Localise("Congratulations"), mTextContinue = Label(Violet, "TapToContinue", Large);
    readonly Space mOverlay = Overlay();
    bool canContinue;

    public AnniversaryGetPrizeWidget()
    {
        (Floats, Wide, Tall) = (true, true, true);
        Add(mShade, mTextTitle.At(Top, over: -250), mTextContinue.At(Bottom, over: -250), mOverlay);
    }

    protected override void OnCreated() => ButtonListener.Get(mShade, scaleOnPress: false).onClick = _ => OnContinue();

    protected override void OnHidden() => mOverlay.Clear();

    /// <param name="next">Prize of the next stage; null if there is none.</param>
    /// <param name="slot">Node that shows the prize of the current stage.</param>
    /// <param name="done">Called at the end of the animation.</param>
    public void Show(Prize claimed, Prize? next, Node slot, Action done)
    {
        (Active, canContinue) = (true, false);
        RunningGame.Current.Screen.Layout();                 // a hidden node has no position yet
        Run(PlayAnimation(claimed, next, slot, done));
    }

    void OnContinue()
    {
        if (!canContinue) return;
        PlayClick();
        canContinue = mTextContinue.Active = false;
    }

    IEnumerator<Wait> PlayAnimation(Prize claimed, Prize? next, Node slot, Action done)
    {
        mTextContinue.Active = false;
        FadeIn();
        var prize = AddPrize(claimed);
        prize.Position = prize.PositionOn(slot);
        slot.Clear();
        prize.ScaleTo(LargeScale, .5f).Ease(Ease.OutSine);
        yield return prize.FlyTo(default, new(0, prize.Position.Y), .5f);
        mOverlay.Celebrate(prize, "sound_StarArrival");
        yield return Wait.Seconds(.5f);
        mTextContinue.Active = canContinue = true;
        yield return Wait.Until(() => !canContinue);

        yield return prize.ScaleTo(0, .2f).Ease(Ease.OutSine);
        if (next is { } nextPrize) yield return Wait.For(FlyInto(AddPrize(nextPrize), slot)); else yield return FadeOut();
        Active = false;
        done();
    }

    IEnumerator<Wait> FlyInto(Sheet prize, Node slot)
    {
        prize.Scale = default;
        prize.ScaleTo(LargeScale, .2f).Ease(Ease.OutBack);
        mOverlay.Celebrate(prize, "sound_StarArrival");
        yield return Wait.Seconds(.6f);
        FadeOut();
        prize.ScaleTo(1, .5f).Ease(Ease.OutSine);
        var target = prize.PositionOn(slot);
        yield return prize.FlyTo(target, new(0, target.Y), .5f);
    }

    Sheet AddPrize(Prize prize)
    {
        var sheet = new Sheet().With(Item(prize, Large));
        mOverlay.Add(sheet);
        return sheet;
    }

    void FadeIn()
    {
        mShade.Alpha = mTextTitle.Alpha = 0;
        mShade.FadeTo(Darkening, .3f);
        mTextTitle.FadeTo(1, .3f);
    }

    Tween FadeOut()
    {
        mTextTitle.FadeTo(0, .3f);
        return mShade.FadeTo(0, .3f);
    }
}
