using System.Numerics;
using Cubegrove.Engine.Pictures;
namespace Cubegrove.Game.Map;

/// <summary>The road of a block. It is made of so many short stretches that it draws them itself: nodes would cost more than all the rest of the map.</summary>
sealed class MapRoad(MapShape shape) : Node
{
    PictureInfo? stretch, next;
    bool isMirrored;
    uint light;

    /// <summary>Between these heights it is seen.</summary>
    public (float Lower, float Upper) View;

    /// <summary>Every second stretch has a drawing of its own.</summary>
    public void Show(string road, bool mirrored, uint light)
    {
        var assets = RunningGame.Current.Assets;
        (stretch, next, isMirrored, this.light) = (assets.Picture($"map/{road}"), assets.Picture($"map/{road}-2"), mirrored, light);
    }

    protected override void DrawSelf(DrawList list)
    {
        if (stretch == null || next == null) return;
        var whole = isMirrored ? list.Enter(Matrix3x2.CreateScale(-1, 1), 1) : list.Enter(Matrix3x2.Identity, 1);
        for (var i = 0; i < shape.Road.Length; i++)
        {
            if (shape.Road[i].Place.Y < View.Lower || shape.Road[i].Place.Y > View.Upper) continue;
            var picture = i % 2 == 0 ? stretch : next;
            var road = list.Enter(shape.Road[i].Transform, 1);
            list.Add(picture.Page, picture.Source, new(picture.Offset - picture.Full / 2, picture.Source.Size / PictureTable.PixelsPerUnit), light, light);
            list.Leave(road);
        }
        list.Leave(whole);
    }
}
