namespace Cubegrove.Game.Events;

partial class SnowmanActivityWindow
{
    const float FigureScale = 2;

    readonly Actor mSnowman = new("snowman", width: 440, height: 490, onGround: true, larger: FigureScale);
    readonly Text mText_2 = Text(size: Large);
    readonly Bar mProgressFG = Bar();
    readonly Button mButtonBox = new("streak/gift-1") { Width = 120 };
    /// <summary>Layer for effects, and for the snowman's jump to the map.</summary>
    readonly Space mOverlay = Overlay();

    public SnowmanActivityWindow() : base("SnowManTitle", Snowman)
    {
        FillScene("snowman/yard", EffectLayer("map-snow"),
            Toast(Label(Violet, "SnowManDesc_1", Large)),
            new Node { Wide = true, Tall = true }.With(mSnowman.In(Bottom)),
            Plate(Cream, Column(mText_2, mProgressFG).Wide(), mButtonBox),
            ButtonRow);
        Add(mOverlay);
    }
}
