namespace Cubegrove.Game.Events;

/// <summary>
/// Base of the two windows that show the participants together, at the start and at the end of a run. A tap anywhere closes them.
/// </summary>
public abstract class LavaCrowdWindow : WindowBase
{
    private protected readonly LavaCrowd mContent;
    protected readonly Space mOverlay = Overlay();
    protected readonly Node mImage_Prize = Row(
        Picture("ui/chest-gold", Huge),
        Column(Label(Violet, "LavaAwardDesc", Large), Golden(Huge).Show(LavaActivityManager.SharedCoins)).Gap(Small));
    readonly Text mTextClose;

    protected LavaCrowdWindow(string title, string close, int rows) : base(title) =>
        (mContent, mTextClose) = (new(width: 690, rows), Label(Violet, close, Large));

    /// <param name="above">Shown above the participants.</param>
    /// <param name="below">Shown below the participants.</param>
    /// <param name="crowd">Position of the participants in the free space.</param>
    protected void FillAround(Node above, Node below, Corner crowd) => FillScene("lava/cave", EffectLayer("lava-air"),
        mImage_Prize, above, new Node { Wide = true, Tall = true }.With(mContent.In(crowd)), below, mTextClose, mOverlay);

    protected override void OnCreated()
    {
        mButtonClose.Active = false;
        CloseOnAnyTap();
    }

    /// <summary>Shows the hint that a tap closes the window, after a number of seconds.</summary>
    protected void ShowCloseHint(float after)
    {
        mTextClose.Scale = default;
        mTextClose.ScaleTo(1, .4f).Ease(Ease.OutBack).Delay(after);
    }

    protected override void OnHidden() => KillTweens();
}
