namespace Cubegrove.Game.MiniGames;

/// <summary>Rails with the game's mascot at one end and a drill at the other. The drill comes nearer as the time runs out.</summary>
public sealed class MineObject : Node
{
    const float TotalHeight = 150, Ground = 22;

    readonly Actor mAnimation = new("pip", width: 130, height: 130) { Position = new(0, Ground) };
    readonly Picture mDrill = new("timed/drill") { Width = 200, Floats = true, Anchor = new(1, 1), Position = new(0, Ground) };
    Tween? rattle;

    public MineObject()
    {
        (Wide, Height) = (true, TotalHeight);
        Add(new Picture("timed/rails") { Width = 690 }.In(Bottom), mAnimation.In(BottomLeft), mDrill);
    }

    public void Show()
    {
        AudioManager.Instance.PlaySound("small_game_scream");
        mAnimation.Figure.Play("nervous_2", loops: true);
        rattle?.Kill();
        rattle = mDrill.MoveYTo(Ground + 3, .06f).Swing();
    }

    /// <param name="part">Remaining part of the time, from 1 to 0.</param>
    public void MoveDrill(float part, float seconds)
    {
        const float besideFriend = .3f;
        var anchor = float.Lerp(besideFriend, 1, part);
        Tween.To(this, seconds, float.Lerp, () => mDrill.Anchor.X, value => mDrill.Anchor.X = value, anchor).Ease(Ease.Linear);
    }

    /// <summary>Stops the rattling of the drill when the player has won.</summary>
    public void StopDrill()
    {
        rattle?.Kill();
        mDrill.Position.Y = Ground;
    }

    /// <summary>Lets the mascot cheer when the player has won.</summary>
    public void PlayIdle() => mAnimation.Figure.Play("cheer", loops: true);
}
