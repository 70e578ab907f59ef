using System.Numerics;
namespace Cubegrove.Game.LevelFlow;

/// <summary>Animation for extra moves at the start of a level: "+3" appears and flies to the counter of moves.</summary>
public sealed class AddMoves_3 : Node
{
    readonly Text mTextNum = Golden(Huge);

    public AddMoves_3() => Add(GameWindow.Display(132, Badge(Violet, "Moves"), mTextNum));

    /// <param name="target">Value of <see cref="Node.Position"/> at the end of the flight.</param>
    public void Play(Vector2 target, Action arrived)
    {
        mTextNum.Show($"+{StartPropWindow.VideoMoves}");
        (Active, Alpha, Scale) = (true, 0, Vector2.One);
        AudioManager.Instance.PlaySound("sound_StarMove");
        new Sequence(this)
            .Append(ScaleTo(1.1f, .5f).Ease(Ease.OutBack)).Join(MoveYTo(Position.Y + 150, .5f).Ease(Ease.OutBack)).Join(FadeTo(1, .5f))
            .Pause(.5f)
            .Append(MoveTo(target, .5f).Ease(Ease.InBack)).Join(ScaleTo(1, .5f).Ease(Ease.InBack))
            .Then(() =>
            {
                Active = false;
                AudioManager.Instance.PlaySound("sound_StarArrival");
                arrived();
            });
    }
}
