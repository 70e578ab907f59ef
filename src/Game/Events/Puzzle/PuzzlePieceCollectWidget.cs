using System.Numerics;
namespace Cubegrove.Game.Events;

/// <summary>Pieces that levels have brought fly to where the puzzles are on the home screen.</summary>
public sealed class PuzzlePieceCollectWidget : CollectWindow
{
    public void PlayCollectFly(int pieces, HomeEntry entry) => Launch<FlyingPiece>(pieces, between: .3f, entry, (piece, arrived) => piece.FlyTo(entry, arrived));

    /// <summary>It pops up, is looked at, and swings over in an arc.</summary>
    sealed class FlyingPiece : Node
    {
        const float High = 111, Rise = 10, Appear = .5f, ToSee = .25f, Flight = .75f;

        public FlyingPiece()
        {
            Add(new Sprite("puzzle/piece"));
            (Position, Alpha, Scale) = (new(0, High), 0, new(.6f));
        }

        public void FlyTo(Node target, Action arrived)
        {
            AudioManager.Instance.PlaySound("sound_StarMove");
            new Sequence(this)
                .Append(ScaleTo(1, Appear).Ease(Ease.OutBack)).Join(MoveYTo(High + Rise, Appear).Ease(Ease.OutBack)).Join(FadeTo(1, Appear))
                .Pause(ToSee)
                .Then(() => SwingTo(PositionOn(target), arrived));             // until then others may have come to the home screen, and moved it on
        }

        void SwingTo(Vector2 place, Action arrived) => new Sequence(this)
            .Append(MoveAlong(Flight, Vector2.Lerp(Position, place, .5f) + new Vector2(0, High), place).Ease(Ease.InBack)).Join(ScaleTo(.8f, Flight).Ease(Ease.InBack))
            .Then(() =>
            {
                Destroy();
                arrived();
            });
    }
}
