using System.Numerics;
using Cubegrove.Engine.Pictures;
namespace Cubegrove.Game.Map;

/// <summary>Drawing that stands on the map, such as a tree, a house or a boat. Some drawings are animated.</summary>
sealed class MapThing : Sprite
{
    readonly Sprite part = new();
    MapMotion movement = MapMotion.None;
    Vector2 home;
    float began;

    public MapThing() => Add(part);

    /// <summary>Shows a drawing with its middle at the given place.</summary>
    public void Show(string name, Vector2 place, bool mirrored, float size = 1, uint light = 0xffffff)
    {
        movement = MapMotion.Of(name);
        (Image, Position, Scale, Turn, Alpha) = (name, place, new(mirrored ? -size : size, size), 0, 1);
        (part.Image, part.Position, part.Turn, part.Alpha, part.Scale) = (movement.Part, movement.PartAt, 0, 1, Vector2.One);
        Tint = part.Tint = light;
        (home, began) = (place, place.X * .7f + place.Y);    // neighbours move at different times
        Active = true;
    }

    protected override void OnUpdate() => Animate();

    /// <summary>Moves the drawing. Called by the land itself beside the map, where nodes are not updated.</summary>
    internal void Animate()
    {
        if (movement == MapMotion.None) return;
        var time = (float)(Clock.Time + began);
        movement.Whole(this, home, time);
        movement.OfPart?.Invoke(part, movement.PartAt, time);
    }

    /// <summary>Middle and half size of the visible area of a drawing, relative to its position.</summary>
    public static (Vector2 Middle, Vector2 Half) Extent(string name, float size)
    {
        var picture = RunningGame.Current.Assets.Picture(name);
        var half = picture.Source.Size / PictureTable.PixelsPerUnit / 2;
        var middle = picture.Offset + half - picture.Full / 2;
        return (middle with { Y = -middle.Y } * size, half * size);
    }
}
