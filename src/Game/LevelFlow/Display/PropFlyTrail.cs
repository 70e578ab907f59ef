using System.Numerics;
using Cubegrove.Engine.Effects;
using Cubegrove.Game.Board;
namespace Cubegrove.Game.LevelFlow;

/// <summary>Special piece from a gift, which flies to a cube and replaces it.</summary>
public sealed class PropFlyTrail : Node
{
    public const float Seconds = .75f;

    readonly BoardPieceInfo mPiece;
    readonly EItemType mPieceKind;
    readonly EColorType mColor;

    public PropFlyTrail(BoardPieceInfo target, EItemType kind, EColorType colour)
    {
        (mPiece, mPieceKind, mColor) = (target, kind, colour);
        Add(new Effect("trail"));
    }

    /// <summary>Starts the flight, which follows a high curve.</summary>
    public void Launch(Vector2 start)
    {
        Position = start;
        var end = PositionAt(GamePlay.Instance!.GetCellOnStage(mPiece.x, mPiece.y));
        var control = new Vector2(start.X + (end.X - start.X) * .75f, end.Y + 50);
        this.FlyTo(end, control, Seconds).Then(Arrive);
    }

    void Arrive()
    {
        GamePlay.Instance!.DamageChainsAt(mPiece.x, mPiece.y, mPieceKind, mColor, activatable: true, countGoals: false);
        AudioManager.Instance.PlaySound("sound_create");
        Destroy(after: .1f);
    }
}
