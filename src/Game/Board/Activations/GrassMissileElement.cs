using System.Numerics;
namespace Cubegrove.Game.Board;

/// <summary>Seeds that fly from a grass generator to a cell, on which grass then grows.</summary>
public sealed class GrassMissileElement : Activation
{
    const float Speed = 2.5f;

    public void FlyTo(int x, int y)
    {
        var target = CentreOf(x, y);
        var seconds = Vector2.Distance(Position, target) / Speed;
        Show("board/seeds");
        Scale = default;
        new Sequence(this)
            .Append(MoveTo(target, seconds).Ease(Ease.OutBack))
            .Join(ScaleTo(GamePlay.mGameStatus.itemScale, seconds).Ease(Ease.OutBack))
            .Then(() =>
            {
                Board.AddGrassAt(x, y, raisesGoal: true);
                Destroy();
            });
    }
}
