using System.Numerics;
using Cubegrove.Engine.Pictures;
namespace Cubegrove.Game.Map;

/// <summary>Something that stands on the map: a tree, a house, a boat. Some of them live a little.</summary>
sealed class MapThing : Sprite
{
    readonly Sprite part = new();
    Liveliness life = Liveliness.None;
    Vector2 home;
    float began;

    public MapThing() => Add(part);

    /// <summary>Shows a drawing so that its middle stands on the place.</summary>
    public void Show(string name, Vector2 place, bool mirrored, float size = 1, uint light = 0xffffff)
    {
        life = Liveliness.Of(name);
        (Image, Position, Scale, Turn, Alpha) = (name, place, new(mirrored ? -size : size, size), 0, 1);
        (part.Image, part.Position, part.Turn, part.Alpha, part.Scale) = (life.Part, life.PartAt, 0, 1, Vector2.One);
        Tint = part.Tint = light;
        (home, began) = (place, place.X * .7f + place.Y);    // neighbours don't move in step
        Active = true;
    }

    protected override void OnUpdate() => Live();

    /// <summary>Beside the stage nobody else calls it.</summary>
    internal void Live()
    {
        if (life == Liveliness.None) return;
        var time = (float)(Clock.Time + began);
        life.Whole(this, home, time);
        life.OfPart?.Invoke(part, life.PartAt, time);
    }

    /// <summary>Where a drawing is seen, if it stands at 0, 0.</summary>
    public static (Vector2 Middle, Vector2 Half) Extent(string name, float size)
    {
        var picture = RunningGame.Current.Assets.Picture(name);
        var half = picture.Source.Size / PictureTable.PixelsPerUnit / 2;
        var middle = picture.Offset + half - picture.Full / 2;
        return (middle with { Y = -middle.Y } * size, half * size);
    }
}
