using System.Numerics;
using Cubegrove.Engine.Pictures;
namespace Cubegrove.Game.Map;

/// <summary>Drawing that stands on the map, such as a tree, a house or a boat. Some drawings are animated.</summary>
sealed class MapThing : Sprite
{
    readonly Sprite part = new();
    MapMotion motion = MapMotion.None;
    Vector2 home;
    float timeOffset;

    public MapThing() => Add(part);

    /// <summary>Shows a drawing with its middle at the given place.</summary>
    public void Show(string name, Vector2 place, bool mirrored, float size = 1, uint light = 0xffffff)
    {
        motion = MapMotion.Of(name);
        (Image, Position, Scale, Turn, Alpha) = (name, place, new(mirrored ? -size : size, size), 0, 1);
        (part.Image, part.Position, part.Turn, part.Alpha, part.Scale) = (motion.Part, motion.PartAt, 0, 1, Vector2.One);
        Tint = part.Tint = light;
        (home, timeOffset) = (place, place.X * .7f + place.Y);    // so that neighbours don't move in unison
        Active = true;
    }

    protected override void OnUpdate() => Animate();

    /// <summary>Moves the drawing. The landscape beside the map calls this method itself, because its nodes get no updates.</summary>
    internal void Animate()
    {
        if (motion == MapMotion.None) return;
        var time = Clock.IdleTime + timeOffset;
        motion.Whole(this, home, time);
        motion.OfPart?.Invoke(part, motion.PartAt, time);
    }

    /// <summary>Returns the middle and half of the size of a drawing without its transparent border, relative to its position.</summary>
    public static (Vector2 Middle, Vector2 Half) Extent(string name, float size)
    {
        var picture = RunningGame.Current.Assets.Picture(name);
        var half = picture.Source.Size / PictureTable.PixelsPerUnit / 2;
        var middle = picture.Offset + half - picture.Full / 2;
        return (middle with { Y = -middle.Y } * size, half * size);
    }
}
