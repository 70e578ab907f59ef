namespace Cubegrove.Game.Events;

partial class EndlessTreasureProWindow
{
    const int Places = 6;

    /// <summary>In the order of the gifts. They stand like a path that turns at each side.</summary>
    readonly EndlessTreasureProElement[] mElementList = Many<EndlessTreasureProElement>(Places);
    readonly Picture mChest = new("gifts/chest") { Width = 190 };
    readonly Space mSky = Sky();

    public EndlessTreasureProWindow() : base("EndlessTreasureTitle")
    {
        var desc = Label(Violet, "EndlessTreasureDesc");
        var path = Grid(2, mElementList[0], mElementList[1], mElementList[3], mElementList[2], mElementList[4], mElementList[5]);
        path.Tall = true;
        path.Gap = 34;                                       // the steps lie between them
        FillScene("gifts/country", Air("pass-air"),
            Row(mChest, Column(Countdown.New(Treasure.GetRemainingSeconds, GameUtils.FormatDaysAndHours), Toast(desc)).Wide()).Gap(Small).Wide(),
            path);
        foreach (var (place, way) in (ReadOnlySpan<(int, string)>)[(0, "right"), (1, "down"), (2, "left"), (3, "down"), (4, "right")])
            mElementList[place].Add(new Picture($"gifts/step-{way}") { Width = 44 }.At(way switch { "right" => Right, "left" => Left, _ => Bottom }, over: 39));
        Add(mSky);
    }
}
