using Cubegrove.Engine.Figures;
namespace Cubegrove.Game.Board;

/// <summary>An animal that the player must bring to the bottom of the board. It has animations for resting, falling and landing.</summary>
public sealed class AnimalElement : BoardElementBase
{
    /// <summary>An animation of a resting animal.</summary>
    /// <param name="Often">Probability in percent.</param>
    readonly record struct Habit(int Often, string Movement, float Seconds, bool Loops = false);

    readonly Habit[] habits;
    readonly Figure mObject;
    readonly float drawnSize, landSeconds, clickSeconds;
    RunningTask? idles;
    bool wasFalling;

    /// <param name="drawnSize">Size of the drawing in cells. The animal is scaled down if its piece is smaller.</param>
    AnimalElement(string figure, int drawnSize, float landSeconds, float clickSeconds, params Habit[] habits)
    {
        (this.habits, this.drawnSize, this.landSeconds, this.clickSeconds) = (habits, drawnSize, landSeconds, clickSeconds);
        mSpriteGroup.Add(mObject = new(figure));
    }

    public static AnimalElement Tortoise() => new("tortoise", 1, .5f, 3.533f,
        new(34, "idle", 2), new(32, "idle2", 4.967f, Loops: true), new(34, "idle3", 2.867f));

    public static AnimalElement Snail() => new("snail", 1, .633f, 1.7f,
        new(34, "idle", 2), new(32, "idle2", 4, Loops: true), new(34, "idle3", 4.8f));

    public static AnimalElement Bear_20220311() => new("bear-2022", 2, 1.667f, 0, new(51, "idle", 2.667f), new(49, "idle2", 2.5f));

    public static AnimalElement Panda() => new("panda", 2, 0, 0, new Habit(100, "stand", 2.8f, Loops: true));

    /// <summary>Starts the animations, unless the animal is caged. They then start when it falls or is tapped.</summary>
    protected override void OnStarted()
    {
        mObject.Scale = new(mData.size / drawnSize);
        if (!IsCovered) RestAfter(habits[0].Seconds);
    }

    void RestAfter(float seconds)
    {
        idles?.Stop();
        idles = Run(Rest(seconds));
    }

    IEnumerator<Wait> Rest(float first)
    {
        yield return Wait.Seconds(first);
        while (true)
        {
            var habit = Pick();
            mObject.Play(habit.Movement, habit.Loops);
            yield return Wait.Seconds(habit.Seconds);
        }
    }

    Habit Pick()
    {
        var roll = Dice.Looks.Below(100);
        foreach (var habit in habits)
            if ((roll -= habit.Often) < 0) return habit;
        return habits[0];
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        var isFalling = mFallState == ElementFallState.falling;
        if (isFalling == wasFalling) return;
        wasFalling = isFalling;
        idles?.Stop();
        mObject.Play(isFalling ? "drop" : "touchdown");
        if (isFalling) return;
        mObject.Queue("idle", loops: true, landSeconds);
        RestAfter(landSeconds + habits[0].Seconds);
    }

    public override void PlayTap()
    {
        if (!mObject.Can("click"))
        {
            base.PlayTap();
            return;
        }
        mObject.Play("click");
        RestAfter(clickSeconds);
    }
}
