namespace Cubegrove.Game.Events;

/// <summary>
/// Hands over the prize of a stage: it flies out of its place before the player's eyes. After a tap the next stage's prize comes, and takes that
/// place. The player has got it before.
/// </summary>
public sealed class AnniversaryGetPrizeWidget : Node
{
    const float Grown = 3, Shade = .8f;

    readonly Darkness mShade = new();
    readonly Text mTextTitle = Golden(Huge).Say("Congratulations"), mTextContinue = Label(Violet, "TapToContinue", Large);
    readonly Space mSky = Sky();
    bool canContinue;

    public AnniversaryGetPrizeWidget()
    {
        (Floats, Wide, Tall) = (true, true, true);
        Add(mShade, mTextTitle.At(Top, over: -250), mTextContinue.At(Bottom, over: -250), mSky);
    }

    protected override void OnCreated() => ButtonListener.Get(mShade, scaleOnPress: false).onClick = _ => OnContinue();

    protected override void OnHidden() => mSky.Clear();

    /// <param name="next">Nothing after the last stage.</param>
    /// <param name="place">Where the prizes lie.</param>
    public void Show(Prize claimed, Prize? next, Node place, Action then)
    {
        (Active, canContinue) = (true, false);
        RunningGame.Current.Screen.Layout();                 // it had no place before
        Run(HandOver(claimed, next, place, then));
    }

    void OnContinue()
    {
        if (!canContinue) return;
        PlayClick();
        canContinue = mTextContinue.Active = false;
    }

    IEnumerator<Wait> HandOver(Prize claimed, Prize? next, Node place, Action then)
    {
        mTextContinue.Active = false;
        FadeIn();
        var prize = Bring(claimed);
        prize.Position = prize.PositionOn(place);
        place.Clear();
        prize.ScaleTo(Grown, .5f).Ease(Ease.OutSine);
        yield return prize.FlyTo(default, new(0, prize.Position.Y), .5f);
        mSky.Celebrate(prize, "sound_StarArrival");
        yield return Wait.Seconds(.5f);
        mTextContinue.Active = canContinue = true;
        yield return Wait.Until(() => !canContinue);

        yield return prize.ScaleTo(0, .2f).Ease(Ease.OutSine);
        if (next is { } following) yield return Wait.For(Place(Bring(following), place)); else yield return FadeOut();
        Active = false;
        then();
    }

    IEnumerator<Wait> Place(Sheet prize, Node place)
    {
        prize.Scale = default;
        prize.ScaleTo(Grown, .2f).Ease(Ease.OutBack);
        mSky.Celebrate(prize, "sound_StarArrival");
        yield return Wait.Seconds(.6f);
        FadeOut();
        prize.ScaleTo(1, .5f).Ease(Ease.OutSine);
        var target = prize.PositionOn(place);
        yield return prize.FlyTo(target, new(0, target.Y), .5f);
    }

    Sheet Bring(Prize prize)
    {
        var sheet = new Sheet().With(Item(prize.Picture, prize.Count, Large));
        mSky.Add(sheet);
        return sheet;
    }

    void FadeIn()
    {
        mShade.Alpha = mTextTitle.Alpha = 0;
        mShade.FadeTo(Shade, .3f);
        mTextTitle.FadeTo(1, .3f);
    }

    Tween FadeOut()
    {
        mTextTitle.FadeTo(0, .3f);
        return mShade.FadeTo(0, .3f);
    }
}
