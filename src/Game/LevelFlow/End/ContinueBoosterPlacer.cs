using Cubegrove.Game.Board;
namespace Cubegrove.Game.LevelFlow;

/// <summary>Brings special pieces to the board of a player who has bought more moves. It is gone when they are there.</summary>
public sealed class ContinueBoosterPlacer : Node
{
    static GamePlay Board => GamePlay.Instance!;

    public void Place(int rockets, int bombs, int colourBalls)
    {
        var cubes = new ScatteredCubes(Board.FindPiecesOfType(EItemType.cube, includeMoving: true, includeCovered: true, includeChained: true));
        var places = new List<(EItemType, BoardPieceInfo)>();
        foreach (var (kind, count) in ((EItemType, int)[])[(EItemType.rocket, rockets), (EItemType.bomb, bombs), (EItemType.colorBall, colourBalls)])
            for (var i = 0; i < count && cubes.Pick() is { } cube; i++) places.Add((kind, cube));
        Run(RunPlacement(places));
    }

    IEnumerator<Wait> RunPlacement(List<(EItemType Kind, BoardPieceInfo Cube)> places)
    {
        GamePlay.mGameStatus.inputLocked = true;
        yield return Wait.Seconds(1);
        foreach (var (kind, cube) in places)
        {
            Board.DamageChainsAt(cube.x, cube.y, kind, Board.PickDropEntry(cubesOnly: true).color, activatable: true, countGoals: false);
            AudioManager.Instance.PlaySound("sound_create");
            yield return Wait.Seconds(.5f);
        }
        GamePlay.mGameStatus.inputLocked = false;
        Destroy();
    }
}
