namespace Cubegrove.Game.LevelFlow;

sealed class LevelFlowSamples : Samples
{
    public LevelFlowSamples()
    {
        Window<LevelPreviewWindow>(window =>
        {
            window.Show(24, false, ("board/cube-red", 30), ("board/box-1", 12), ("board/balloon", 7));
            window.ShowBoosters(rockets: 3, bombs: 0, ballsFromLevel: 31);
        });
        Window<LevelPreviewWindow>(window =>
        {
            window.Show(1340, true, ("board/cube-red", 30), ("board/box-1", 12), ("board/balloon", 7), ("board/grass", 24));
            window.ShowBoosters(rockets: 3, bombs: 0, ballsFromLevel: 31);
        }, look: "hard");
        Window<MovesUseOutWindow>(window => window.Show(coins: 12840, price: 900, new("board/cube-red", "3"), new("board/box-1", "1")));
    }
}
