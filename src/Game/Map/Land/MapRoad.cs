using System.Numerics;
using Cubegrove.Engine.Pictures;
namespace Cubegrove.Game.Map;

/// <summary>Draws the road of a block. The road has so many short pieces that a node for each of them would cost too much time.</summary>
sealed class MapRoad(MapShape shape) : Node
{
    PictureInfo? stretch, next;
    bool isMirrored;
    uint light;

    /// <summary>Heights between which the road is visible, in map units from the bottom of the block.</summary>
    public (float Lower, float Upper) View;

    /// <summary>Sets the look of the road. Every second piece has a drawing of its own.</summary>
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
            var area = new Rect(picture.Offset - picture.Full / 2, picture.Source.Size / PictureTable.PixelsPerUnit);
            list.Add(picture.Page, picture.Source, area, light, light);
            list.Leave(road);
        }
        list.Leave(whole);
    }
}
