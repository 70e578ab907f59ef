using Cubegrove.Engine.Figures;
namespace Cubegrove.Game.Board;

/// <summary>An animal that the player must bring to the bottom of the board. It has animations for resting, falling and landing.</summary>
public sealed class AnimalElement : BoardElementBase
{
    /// <summary>One of the animations that a resting animal plays in random order.</summary>
    /// <param name="Percent">Probability of the animation, in percent.</param>
    readonly record struct IdleMovement(int Percent, string Name, float Seconds, bool Loops = false);

    readonly IdleMovement[] idleMovements;
    readonly Figure mObject;
    readonly float drawnSize, landSeconds, clickSeconds;
    RunningTask? idleTask;
    bool wasFalling;

    /// <param name="drawnSize">Size of the drawing in cells. It is scaled down if the piece is smaller.</param>
    /// <param name="landSeconds">Duration of the animation after a fall.</param>
    /// <param name="clickSeconds">Duration of the animation after a tap.</param>
    AnimalElement(string figure, int drawnSize, float landSeconds, float clickSeconds, params IdleMovement[] idleMovements)
    {
        (this.idleMovements, this.drawnSize, this.landSeconds, this.clickSeconds) = (idleMovements, drawnSize, landSeconds, clickSeconds);
        mSpriteGroup.Add(mObject = new(figure));
    }

    public static AnimalElement Tortoise() => new("tortoise", 1, .5f, 3.533f,
        new(34, "idle", 2), new(32, "idle2", 4.967f, Loops: true), new(34, "idle3", 2.867f));

    public static AnimalElement Snail() => new("snail", 1, .633f, 1.7f,
        new(34, "idle", 2), new(32, "idle2", 4, Loops: true), new(34, "idle3", 4.8f));

    /// <summary>A polar bear.</summary>
    public static AnimalElement Bear_20220311() => new("bear-2022", 2, 1.667f, 0, new(51, "idle", 2.667f), new(49, "idle2", 2.5f));

    public static AnimalElement Panda() => new("panda", 2, 0, 0, new IdleMovement(100, "stand", 2.8f, Loops: true));

    /// <summary>Starts the animations. If the animal is covered, they start only when it falls or is tapped.</summary>
    protected override void OnStarted()
    {
        mObject.Scale = new(mData.size / drawnSize);
        if (!IsCovered) RestAfter(idleMovements[0].Seconds);
    }

    void RestAfter(float seconds)
    {
        idleTask?.Stop();
        idleTask = Run(Rest(seconds));
    }

    IEnumerator<Wait> Rest(float first)
    {
        yield return Wait.Seconds(first);
        while (true)
        {
            var movement = PickIdleMovement();
            mObject.Play(movement.Name, movement.Loops);
            yield return Wait.Seconds(movement.Seconds);
        }
    }

    IdleMovement PickIdleMovement()
    {
        var roll = Dice.Looks.Below(100);
        foreach (var movement in idleMovements)
            if ((roll -= movement.Percent) < 0) return movement;
        return idleMovements[0];
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        var isFalling = mFallState == ElementFallState.falling;
        if (isFalling == wasFalling) return;
        wasFalling = isFalling;
        idleTask?.Stop();
        mObject.Play(isFalling ? "drop" : "touchdown");
        if (isFalling) return;
        mObject.Queue("idle", loops: true, landSeconds);
        RestAfter(landSeconds + idleMovements[0].Seconds);
    }

    public override void PlayTap()
    {
        if (!mObject.HasAnimation("click"))
        {
            base.PlayTap();
            return;
        }
        mObject.Play("click");
        RestAfter(clickSeconds);
    }
}
