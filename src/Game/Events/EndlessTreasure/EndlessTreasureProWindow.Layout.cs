namespace Cubegrove.Game.Events;

partial class EndlessTreasureProWindow
{
    const int Places = 6;

    /// <summary>Places in the order of the gifts. They form a path that changes its direction in each line.</summary>
    readonly EndlessTreasureProElement[] mElementList = Many<EndlessTreasureProElement>(Places);
    readonly Picture mChest = new("gifts/chest") { Width = 190 };
    readonly Space mOverlay = Overlay();

    public EndlessTreasureProWindow() : base("EndlessTreasureTitle")
    {
        var desc = Label(Violet, "EndlessTreasureDesc");
        var path = Grid(2, mElementList[0], mElementList[1], mElementList[3], mElementList[2], mElementList[4], mElementList[5]);
        path.Tall = true;
        path.Gap = 34;                                       // for the arrows between the gifts
        var time = Countdown.New(Treasure.GetRemainingSeconds, GameUtils.FormatTimeLeftWithHours);
        FillScene("gifts/landscape", EffectLayer("pass-air"),
            Row(mChest, Column(time, Toast(desc)).Wide()).Gap(Small).Wide(),
            path);
        foreach (var (place, way) in (ReadOnlySpan<(int, string)>)[(0, "right"), (1, "down"), (2, "left"), (3, "down"), (4, "right")])
        {
            var side = way switch { "right" => Right, "left" => Left, _ => Bottom };
            mElementList[place].Add(new Picture($"gifts/step-{way}") { Width = 44 }.At(side, over: 39));
        }
        Add(mOverlay);
    }
}
