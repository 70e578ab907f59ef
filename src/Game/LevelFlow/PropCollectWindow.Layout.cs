namespace Cubegrove.Game.LevelFlow;

partial class PropCollectWindow
{
    const int OverWindows = 5000;

    readonly Space mSky = Sky();

    public PropCollectWindow()
    {
        (FixedOrder, mAc_ESC) = (OverWindows, null);
        FillStage(mSky);
    }
}
