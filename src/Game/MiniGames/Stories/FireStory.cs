using System.Numerics;
namespace Cubegrove.Game.MiniGames;

/// <summary>
/// Story in which the player puts out a campfire below the hare. A barrel of oil and an extinguisher lie above a flap, each on a bolt.
/// When the player pulls out a bolt, the thing above it falls on the flap, which leads it to the left or to the right.
/// The extinguisher has to roll into the fire on the left, but the barrel must not.
/// </summary>
public sealed class FireStory : Story
{
    const float Floor = -4.6f;

    readonly Fire mFire = new(new(-2.6f, Floor + .4f));
    readonly Hare mActor = new(new(-2.8f, -1.4f));

    public FireStory()
    {
        Add(
            new Ground(-6, 6, Floor, 5),
            new Ground(-6, -1.95f, -1.4f),
            mFire,
            new Ground(-2.4f, .1f, -2.9f, .4f, turn: 32),
            new Ground(.3f, 2.8f, -2.9f, .4f, turn: -32),
            new Ground(3.4f, 6, Floor + 1, 1),

            new Ground(-1.7f, -.6f, 5, 3.9f),
            new Ground(.6f, 1.7f, 5, 3.9f),
            new OilBarrel(new(0, 2.2f)),
            new FireExtinguisher(new(0, 4)),
            Bolt(1.55f),
            Bolt(3.4f),
            new TurningStick(StickKind.StickRotate, foot: new(0, -1.5f), head: new(1, .3f), other: new(-1, .3f), "stories/flap"),
            mActor);
    }

    static SlidingStick Bolt(float y) =>
        new(StickKind.StickMove, new(.75f, y), new(5, y), "stories/pin", 2.9f) { Turn = -90, DisappearsAtDest = true };

    public override string Background => "stories/fields";
    public override (Vector2, Vector2) CameraPositions => (new(0, -2), default);
    protected override bool? Outcome => mFire.Active ? null : true;
    protected override IEnumerable<StoryActor> Heroes => [mActor];
}
