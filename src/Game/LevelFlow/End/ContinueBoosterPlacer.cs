using Cubegrove.Game.Board;
namespace Cubegrove.Game.LevelFlow;

/// <summary>Places the special pieces that the player gets together with bought extra moves. Removes itself afterwards.</summary>
public sealed class ContinueBoosterPlacer : Node
{
    static GamePlay Board => GamePlay.Instance!;

    public void Place(int rockets, int bombs, int colourBalls)
    {
        var cubes = ScatteredCubes.OnBoard(Board);
        var targets = new List<(EItemType, BoardPieceInfo)>();
        (EItemType, int)[] boosters = [(EItemType.rocket, rockets), (EItemType.bomb, bombs), (EItemType.colorBall, colourBalls)];
        foreach (var (kind, count) in boosters)
            for (var i = 0; i < count && cubes.Pick() is { } cube; i++) targets.Add((kind, cube));
        Run(RunPlacement(targets));
    }

    IEnumerator<Wait> RunPlacement(List<(EItemType Kind, BoardPieceInfo Cube)> targets)
    {
        Board.AddSettleHold();
        yield return Wait.Seconds(1);
        foreach (var (kind, cube) in targets)
        {
            Board.DamageChainsAt(cube.x, cube.y, kind, Board.PickDropEntry(cubesOnly: true).color, activatable: true, countGoals: false);
            AudioManager.Instance.PlaySound("sound_create");
            yield return Wait.Seconds(.5f);
        }
        Board.RemoveSettleHold();
        Destroy();
    }
}
