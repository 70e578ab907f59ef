using System.Numerics;
namespace Cubegrove.Game.Events;

/// <summary>One of those who cross the lava.</summary>
public sealed class LavaUserElement : Node
{
    readonly Friend friend;
    readonly Picture shade, pool;
    readonly Surface surface = new();
    readonly Hopping hopping = new();

    public LavaUserElement(float width, bool isMe)
    {
        Width = width;
        friend = new Friend("friend/cup", width, head: .86f);
        shade = new Picture("lava/shade") { Width = width * 1.1f }.At(Bottom, over: width * .2f);
        pool = new Picture("lava/pool") { Width = width * 1.3f, Active = false }.At(Bottom, over: width * .3f);
        Add(shade, surface.With(friend), pool);
        if (isMe) Add(new Picture("lava/here") { Width = width * .4f }.At(Top, over: width * .34f));
    }

    /// <summary>Its height: that of a head over a cup.</summary>
    public float Tallness => Width * 206 / 140;

    public void Show(int portrait, bool golden) => friend.Show(portrait, golden);

    protected override void OnCreated() => friend.Attach(hopping);

    /// <summary>Jumps off the stone, and sinks where it lands.</summary>
    public void FallTo(Vector2 place)
    {
        hopping.Destroy();
        shade.Active = false;
        JumpTo(place, height: 150, seconds: .4f).Ease(Ease.Linear).Then(() =>
        {
            (surface.Hides, pool.Active) = (true, true);
            friend.MoveYTo(-Tallness, 2.2f).Ease(Ease.InSine).Then(() => pool.FadeTo(0, .4f));
        });
    }

    /// <summary>What is below it cannot be seen.</summary>
    sealed class Surface : Node
    {
        public bool Hides;

        protected override void DrawSelf(DrawList list)
        {
            if (Hides) list.Clip(new(-Box.Width, -Box.Height, 3 * Box.Width, 1.93f * Box.Height));
        }
    }
}
