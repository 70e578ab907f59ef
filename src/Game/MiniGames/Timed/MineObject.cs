namespace Cubegrove.Game.MiniGames;

/// <summary>Our friend at one end, a drill at the other: as the time runs out, it comes nearer.</summary>
public sealed class MineObject : Node
{
    const float High = 150, Ground = 22;

    readonly Actor mAnimation = new("pip", width: 130, height: 130) { Position = new(0, Ground) };
    readonly Picture mDrill = new("timed/drill") { Width = 200, Floats = true, Anchor = new(1, 1), Position = new(0, Ground) };
    Tween? rattle;

    public MineObject()
    {
        (Wide, Height) = (true, High);
        Add(new Picture("timed/rails") { Width = 690 }.In(Bottom), mAnimation.In(BottomLeft), mDrill);
    }

    public void Show()
    {
        AudioManager.Instance.PlaySound("small_game_scream");
        mAnimation.Figure.Play("nervous_2", loops: true);
        rattle?.Kill();
        rattle = mDrill.MoveYTo(Ground + 3, .06f).Swing();
    }

    /// <param name="part">Of the time: 1 is all of it.</param>
    public void MoveDrill(float part, float seconds)
    {
        const float besideFriend = .3f;
        Tween.To(this, seconds, float.Lerp, () => mDrill.Anchor.X, value => mDrill.Anchor.X = value, float.Lerp(besideFriend, 1, part)).Ease(Ease.Linear);
    }

    /// <summary>Saved.</summary>
    public void StopDrill()
    {
        rattle?.Kill();
        mDrill.Position.Y = Ground;
    }

    public void PlayIdle() => mAnimation.Figure.Play("cheer", loops: true);
}
