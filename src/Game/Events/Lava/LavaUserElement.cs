using System.Numerics;
namespace Cubegrove.Game.Events;

/// <summary>Participant who crosses the lava: a portrait in a cup that hops, jumps and falls.</summary>
public sealed class LavaUserElement : Node
{
    const float JumpHeight = 150;

    readonly SeatedCharacter character;
    readonly Picture shadow, pool;
    readonly Surface surface = new();
    /// <summary>Arrow above the player, so that he finds himself in the crowd.</summary>
    readonly Picture here;

    public LavaUserElement(LavaUserRecord user, float width)
    {
        (Width, Height) = (width, SizeFor(width).Y);
        character = new SeatedCharacter("friend/cup", width, head: .86f);
        character.Show(user.PortraitId, user.GoldFrame);
        shadow = new Picture("lava/shade") { Width = width * 1.1f }.At(Bottom, over: width * .2f);
        pool = new Picture("lava/pool") { Width = width * 1.3f, Active = false }.At(Bottom, over: width * .3f);
        here = new Picture("lava/here") { Width = width * .4f, Active = user.IsMe }.At(Top, over: width * .34f);
        Add(shadow, surface.With(character), pool, here);
    }

    /// <summary>Size of a participant of that width, including the cup.</summary>
    public static Vector2 SizeFor(float width) => new(width, width * 206 / 140);

    protected override void OnCreated() => character.Attach(new Hopping());

    /// <summary>Jumps to a seat on another stone, and takes on the scale of that stone on the way.</summary>
    /// <param name="overlay">Layer in which the participant moves between the stones.</param>
    public void JumpTo(Node seat, float scale, Node overlay)
    {
        MoveInto(overlay);
        var target = PositionOn(seat);
        var tilt = target.X > Position.X ? -10 : 10;
        var jump = Leap(target);
        jump.Insert(.15f, ScaleTo(Scale * scale, .4f));
        jump.Insert(.05f, character.TurnTo(tilt, .1f)).Insert(.15f, character.TurnTo(0, .2f)).Insert(.35f, character.TurnTo(-tilt, .2f))
            .Insert(.55f, character.TurnTo(tilt, .1f)).Join(character.ScaleTo(new Vector2(1.1f, .9f), .1f).Ease(Ease.OutCubic))
            .Insert(.65f, character.TurnTo(-tilt, .1f)).Join(character.ScaleTo(1, .1f).Ease(Ease.OutCubic))
            .Insert(.75f, character.TurnTo(0, .1f))
            .Then(() =>
            {
                shadow.Active = true;
                MoveInto(seat);
                (Position, Scale) = (default, Vector2.One);
                character.Attach(new Hopping());
            });
    }

    /// <summary>Falls into the lava beside the stone, and sinks.</summary>
    public void FallTo(Node seat)
    {
        MoveInto(seat);
        Leap(default).Then(() =>
        {
            (surface.HidesBelow, pool.Active) = (true, true);
            character.MoveYTo(-Height, 2.2f).Ease(Ease.Linear).Then(() => pool.FadeTo(0, .4f));
            here.FadeTo(0, .4f);
        });
    }

    /// <summary>Animates a jump: crouches, stretches, and flies in an arc.</summary>
    Sequence Leap(Vector2 target)
    {
        character.Get<Hopping>()?.Destroy();
        shadow.Active = false;
        var (from, top) = (Position, MathF.Max(Position.Y, target.Y) + JumpHeight);
        var jump = new Sequence(this)
            .Append(character.ScaleTo(new Vector2(1.2f, .8f), .05f).Ease(Ease.OutCubic))
            .Append(character.ScaleTo(new Vector2(.9f, 1.1f), .1f).Ease(Ease.OutCubic));
        jump.Call(static () => SoundThrottle.Instance.Play("sound_button_clicked", .1f));
        jump.Insert(.15f, MoveXTo((from.X + target.X) / 2, .2f).Ease(Ease.Linear)).Join(MoveYTo(top, .2f).Ease(Ease.OutCubic))
            .Join(character.ScaleTo(new Vector2(1.1f, .9f), .2f).Ease(Ease.OutCubic));
        jump.Insert(.35f, MoveXTo(target.X, .2f).Ease(Ease.Linear)).Join(MoveYTo(target.Y, .2f).Ease(Ease.InCubic))
            .Join(character.ScaleTo(1, .2f).Ease(Ease.InCubic));
        return jump;
    }

    /// <summary>Hides the part of a fallen participant that is below the surface of the lava.</summary>
    sealed class Surface : Node
    {
        public bool HidesBelow;

        protected override void DrawSelf(DrawList list)
        {
            if (HidesBelow) list.Clip(new(-Box.Width, -Box.Height, 3 * Box.Width, 1.93f * Box.Height));
        }
    }
}
