using System.Numerics;
namespace Cubegrove.Game.Board;

/// <summary>Light that flashes up now and then on something polished.</summary>
sealed class Glint : Sprite
{
    const float Every = 4.3f, Length = .55f;

    readonly float later = Dice.Looks.Between(0, Every);

    public Glint() : base("fx/spark") => (Position, Glows) = (new Vector2(-.17f, .18f), true);

    protected override void DrawSelf(DrawList list)
    {
        var at = (float)((Clock.Time + later) % Every);
        if (at > Length) return;
        (Turn, Tint) = (at * 160, Colour.Mix(0x000000, 0xffffff, MathF.Sin(at / Length * MathF.PI)));
        base.DrawSelf(list);
    }
}
