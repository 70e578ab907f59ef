namespace Cubegrove.Game.LevelFlow;

partial class PropCollectWindow
{
    const int OverWindows = 5000;

    readonly Space mOverlay = Overlay();

    public PropCollectWindow()
    {
        (FixedOrder, mAc_ESC) = (OverWindows, null);
        FillStage(mOverlay);
    }
}
