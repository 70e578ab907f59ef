using Cubegrove.Game.Board;
namespace Cubegrove.Game.LevelFlow;

/// <summary>Places special pieces on the board after the player has bought extra moves. Removes itself afterwards.</summary>
public sealed class ContinueBoosterPlacer : Node
{
    static GamePlay Board => GamePlay.Instance!;

    public void Place(int rockets, int bombs, int colourBalls)
    {
        var cubes = ScatteredCubes.OnBoard(Board);
        var places = new List<(EItemType, BoardPieceInfo)>();
        (EItemType, int)[] boosters = [(EItemType.rocket, rockets), (EItemType.bomb, bombs), (EItemType.colorBall, colourBalls)];
        foreach (var (kind, count) in boosters)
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
