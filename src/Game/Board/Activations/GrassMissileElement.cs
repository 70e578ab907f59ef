using System.Numerics;
namespace Cubegrove.Game.Board;

/// <summary>Seeds that fly from a grass generator to a cell, on which grass then grows.</summary>
public sealed class GrassMissileElement : Activation
{
    const float Speed = 2.5f;

    /// <summary>Flies to a cell, which is locked until then: the level can't end before the grass counts for its goal.</summary>
    public void FlyTo(int x, int y)
    {
        GridPoint[] cell = [new(x, y)];
        Board.SetCellsLocked(cell, release: false);
        var target = CentreOf(x, y);
        var seconds = Vector2.Distance(Position, target) / Speed;
        Show("board/seeds");
        Scale = default;
        new Sequence(this)
            .Append(MoveTo(target, seconds).Ease(Ease.OutBack))
            .Join(ScaleTo(GamePlay.mGameStatus.itemScale, seconds).Ease(Ease.OutBack))
            .Then(() =>
            {
                Board.SetCellsLocked(cell, release: true);
                Board.AddGrassAt(x, y, raisesGoal: true);
                Destroy();
            });
    }
}
