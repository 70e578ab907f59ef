using System.Numerics;
using Cubegrove.Engine.Effects;
namespace Cubegrove.Game.MiniGames;

/// <summary>
/// Story in which the dog climbs to the hare. The player has to lay a ladder in two
/// places, put out a fire below a barrel of oil, lock away a wolf, and move a lift.
/// </summary>
public sealed class WolfStory : Story
{
    /// <summary>Y positions of the four floors, and limits between which the camera follows the dog.</summary>
    const float First = -7.4f, Second = -4.7f, Third = -1.3f, Fourth = 4.2f, Lowest = -3, Highest = 10;
    /// <summary>X position of the lift, and Y position of the bolts below the barrel and the extinguisher.</summary>
    const float Shaft = -.8f, Bolts = Second + 1.8f;

    /// <summary>Places between which the ladder can lie, just below the ground.</summary>
    static readonly Vector2[] Posts = [new(1.5f, First - .25f), new(-1.5f, First - .25f), new(0, Second - .1f)];

    readonly TurningStick[] mStickGroup = [Ladder(0, 1, 2), Ladder(1, 2, 0), Ladder(2, 1, 0)];
    readonly SlidingStick
        mStick_0 = new(StickKind.StickMove, new(-.85f, Bolts), new(2.5f, Bolts), "stories/pin", 1.9f)
        {
            Turn = -90, DisappearsAtDest = true,
        },
        mStick_1 = new(StickKind.StickMove, new(-2.75f, Bolts), new(-6, Bolts), "stories/pin", 1.9f)
        {
            Turn = 90, DisappearsAtDest = true,
        },
        mStick_2 = new(StickKind.StickLifting, new(Shaft, Third + .15f), new(Shaft, Fourth - .15f), "stories/lift", 1.4f)
        {
            Turn = 90, Speed = 4,
        },
        mStick_4 = new(StickKind.StickMove, new(.4f, Fourth + .8f), new(.4f, Fourth + 2.6f), "stories/bolt", 1.6f),
        mStick_5 = new(StickKind.StickMove, new(1, Third + .8f), new(1, Third + 2.6f), "stories/bolt", 1.6f);
    readonly Fire mFire = new(new(-1.8f, Second + .4f));
    readonly Dog mActorDog;
    readonly Hare mActorRabbit = new(new(2.1f, Fourth), looksLeft: true);

    public WolfStory()
    {
        mActorDog = new(Gait.Story_2_Dog,
            new(new(-2.9f, First)), new(new(-1.8f, First)), new(new(1.9f, First)), new(new(-.3f, Second)), new(new(-.7f, Second)),
            new(new(-3, Second)), new(new(-3, Third)), new(new(-2, Third)), new(new(0, .15f), On: mStick_2), new(new(1.25f, Fourth)))
        {
            CanWalkTo = CanWalkTo,
            CameraFor = static dog => new(0, Math.Clamp(dog.Position.Y + 1.5f, Lowest, Highest)),
        };
        Add(
            new Ground(-6, -1.4f, First, 5),
            new Ground(-1.4f, 1.4f, First - 2, 3),
            new Ground(1.4f, 6, First, 5),
            new Water(-1.4f, 1.4f, First - .9f, 1.1f),
            new Ground(-6, .1f, Second),
            new Ground(-6, -3.6f, Third),
            new Ground(-2.4f, 6, Third),
            new Ground(-6, Shaft - .75f, Fourth),
            new Ground(Shaft + .75f, 6, Fourth),
            new Sprite("stories/ladder") { Position = new(-3, (Second + Third) / 2), Size = new(.8f, Third - Second) },
            mFire,
            new FireExtinguisher(new(-2.35f, Bolts + .6f)),
            new OilBarrel(new(-1.2f, Bolts + .6f)),
            new Prowler(new(-1.9f, Third), new(3, Third), mStick_5),
            mStick_0, mStick_1, mStick_2, mStick_4, mStick_5, mActorRabbit, mActorDog);
        Add(mStickGroup);
        (mStickGroup[0].Active, mStickGroup[1].Active) = (false, false);
        foreach (var ladder in mStickGroup) ladder.Others = mStickGroup;
    }

    static TurningStick Ladder(int foot, int head, int other) =>
        new(StickKind.StickRotateElement, Posts[foot], Posts[head], Posts[other], "stories/ladder");

    /// <summary>True if the dog can safely walk to the point of the road with this index.</summary>
    bool CanWalkTo(int point)
    {
        switch (point)
        {
            case 2: return Joins(0, 1, not: 2);
            case 3: return Joins(0, 2, not: 1);
            case 5:
                if (mFire.Active) return false;
                mStick_0.IsMoving = true;                    // locks the bolt below the barrel
                return true;
            case 8: return !mStick_2.IsAtDest;
            case 9: return mStick_2.IsAtDest && mStick_4.IsAtDest;
            default: return true;
        }
    }

    /// <summary>True if the ladder lies between two posts, whichever of them it turns around.</summary>
    bool Joins(int one, int other, int not)
    {
        return Reaches(one, other) || Reaches(other, one);
        bool Reaches(int foot, int head) => mStickGroup[foot].Active && mStickGroup[foot].IsHeadNearer(Posts[head], Posts[not]);
    }

    protected override void OnStarted() => Scream();

    /// <summary>Checks whether the bolt below the barrel was removed. The barrel then falls into the fire, and the story is lost.</summary>
    protected override void OnShown() => Every(.5f, () =>
    {
        if (!mStick_0.Destroyed || HasFailed) return;
        HasFailed = true;
        Add(new Effect("story-fire") { Position = mFire.Position, Scale = new(2) });
    });

    public override string Background => "stories/dusk";
    public override (Vector2, Vector2) CameraPositions => (new(0, 5), new(0, Lowest));
    protected override bool? Outcome => mActorDog.IsArrived ? true : HasFailed ? false : null;
    protected override IEnumerable<StoryActor> Heroes => [mActorDog, mActorRabbit];
}
