using System.Numerics;
using Cubegrove.Game.Backend;
namespace Cubegrove.Game.Teams;

/// <summary>Picture of a reward that pops up where the player has tapped, rises and fades.</summary>
public abstract class RisingReward : Node
{
    protected RisingReward(Node picture)
    {
        Floats = true;
        Add(picture);
    }

    /// <param name="tapped">Where the player has tapped, in screen coordinates. The tapped node itself may already be gone.</param>
    /// <param name="parent">Node to which the picture is added.</param>
    public void RiseFrom(Vector2 tapped, Node parent)
    {
        parent.Add(this);
        RunningGame.Current.Screen.Layout();
        Position = PositionAt(tapped);
        Scale = default;
        new Sequence(this)
            .Append(ScaleTo(1.05f, .1f))
            .Append(ScaleTo(.9f, .1f))
            .Append(ScaleTo(1.05f, .1f))
            .Append(ScaleTo(1, .1f))
            .Append(MoveYTo(Position.Y + 100, .5f).Ease(Ease.OutSine)).Join(FadeTo(0, .5f).Ease(Ease.InExpo))
            .Call(Destroy);
        SoundThrottle.Instance.Play("sound_turn_table_result", .1f);
    }
}

/// <summary>Coins as a reward for giving a life.</summary>
public sealed class TeamHelp_Gold() : RisingReward(Row(Picture("ui/coin"), Golden(Huge).Show($"+{VantrelHelper.GiftCoins}")).Gap(Small));

/// <summary>Life that the player has taken from the mailbox.</summary>
public sealed class TeamLivesGet() : RisingReward(Picture("ui/heart", Huge));
