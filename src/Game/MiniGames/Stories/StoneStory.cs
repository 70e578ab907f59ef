using System.Numerics;
namespace Cubegrove.Game.MiniGames;

/// <summary>
/// Story in which the dog walks to the hare, below hanging stones and through a pond. In the pond stands a wolf, which walks to the dog as
/// soon as the stick between them is pulled. So the player first lets the stone above the wolf fall, which removes the wolf. The other
/// stones must not fall on the dog.
/// </summary>
public sealed class StoneStory : Story
{
    const float Floor = -3.2f, Across = 7.2f;

    readonly Dog mActorDog = new(Gait.ActorDog, At(-2.8f), At(-.6f), At(4.4f), At(6.3f), At(9.3f))
    {
        CameraFor = static dog => new(Math.Clamp(dog.Position.X + 2.8f, 0, Across), 0),
    };
    readonly Hare mActorRabbit = new(new(10.1f, Floor), looksLeft: true);

    public StoneStory() => Add(
        // the road with the pond, the wolf, and the stick between the wolf and the dog
        new Ground(-6, -.1f, Floor, 6),
        new Ground(-.1f, 1.3f, Floor - 1.05f, 5),
        new Ground(1.3f, 13, Floor, 6),
        new Water(-.1f, 1.3f, Floor - .2f, .85f),
        new Wolf(new(new(.6f, Floor - .5f)), At(-2.8f)),
        new StickControl(new(-1.6f, Floor + 1.15f), 2.3f),

        // the stone above the dog
        new Ground(-5, -3.45f, 3.9f, 1),
        new Ground(-2.15f, -1.5f, 3.9f, 1),
        new Stone(new(-2.8f, 3.4f)),
        new StickControl(new(-2.3f, 2.65f), 2.8f, turn: -90),
        // the stone above the wolf
        new Ground(-.9f, -.05f, 2.2f, 1),
        new Ground(1.25f, 2.1f, 2.2f, 1),
        new Stone(new(.6f, 1.7f)),
        new StickControl(new(1.2f, .95f), 3, turn: -90),

        // a stick that bars the road, a bumper above it, and another stick above the bumper, which has to be pulled first
        new StickControl(new(5.4f, Floor + 1.15f), 2.3f),
        new ForceBreak(new(5.4f, 0)),
        new StickControl(new(5.4f, 1.4f), 2.1f),
        // a beam that swings out of the way and then protects the dog from the stone above
        new StickControl(new(7.4f, -.4f), 2.7f, turn: 0, byRotate: 90),
        new Ground(7.1f, 7.95f, 3.6f, 1),
        new Ground(9.25f, 10.1f, 3.6f, 1),
        new Stone(new(8.6f, 3.1f)),
        new StickControl(new(9.1f, 2.35f), 2.8f, turn: -90),

        mActorRabbit, mActorDog);

    protected override void OnStarted() => Scream();

    static RoadPoint At(float x) => new(new(x, Floor));

    public override string Background => "stories/cliffs";
    public override (Vector2, Vector2) CameraPositions => (new(Across, 0), default);
    protected override bool? Outcome => mActorDog.IsArrived ? true : null;
    protected override IEnumerable<StoryActor> Heroes => [mActorDog, mActorRabbit];
}
