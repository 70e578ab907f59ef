using System.Numerics;
namespace Cubegrove.Game.Events;

/// <summary>Animates new puzzle pieces, which fly to the event's entry on the home screen.</summary>
public sealed class PuzzlePieceCollectWidget : CollectWindow
{
    public void PlayCollectFly(int pieces, HomeEntry entry) =>
        Launch<FlyingPiece>(pieces, secondsBetween: .3f, entry, (piece, arrived) => piece.FlyTo(entry, arrived));

    /// <summary>Piece that pops up, pauses, and flies to its target in an arc.</summary>
    sealed class FlyingPiece : Node
    {
        const float StartHeight = 111, Rise = 10, AppearSeconds = .5f, PauseSeconds = .25f, FlightSeconds = .75f;

        public FlyingPiece()
        {
            Add(new Sprite("puzzle/piece"));
            (Position, Alpha, Scale) = (new(0, StartHeight), 0, new(.6f));
        }

        public void FlyTo(Node target, Action arrived)
        {
            AudioManager.Instance.PlaySound("sound_StarMove");
            new Sequence(this)
                .Append(ScaleTo(1, AppearSeconds).Ease(Ease.OutBack))
                .Join(MoveYTo(StartHeight + Rise, AppearSeconds).Ease(Ease.OutBack))
                .Join(FadeTo(1, AppearSeconds))
                .Pause(PauseSeconds)
                .Then(() => SwingTo(PositionOn(target), arrived));             // the target may have moved meanwhile
        }

        void SwingTo(Vector2 place, Action arrived) => new Sequence(this)
            .Append(MoveAlong(FlightSeconds, Vector2.Lerp(Position, place, .5f) + new Vector2(0, StartHeight), place).Ease(Ease.InBack))
            .Join(ScaleTo(.8f, FlightSeconds).Ease(Ease.InBack))
            .Then(() =>
            {
                Destroy();
                arrived();
            });
    }
}
