using System.Numerics;
using Cubegrove.Engine.Pictures;
namespace Cubegrove.Game.Map;

/// <summary>Draws the road of a block, which consists of many short pieces. A node for each piece would cost too much time.</summary>
sealed class MapRoad(MapShape shape) : Node
{
    PictureInfo? even, odd;
    bool isMirrored;
    uint light;

    /// <summary>Lower and upper end of the visible part, in map units from the lower edge of the block.</summary>
    public (float Lower, float Upper) View;

    /// <summary>Sets the drawings of the road: two, which alternate.</summary>
    public void Show(string road, bool mirrored, uint light)
    {
        var assets = RunningGame.Current.Assets;
        (even, odd, isMirrored, this.light) = (assets.Picture($"map/{road}"), assets.Picture($"map/{road}-2"), mirrored, light);
    }

    protected override void DrawSelf(DrawList list)
    {
        if (even == null || odd == null) return;
        var whole = isMirrored ? list.Enter(Matrix3x2.CreateScale(-1, 1), 1) : list.Enter(Matrix3x2.Identity, 1);
        for (var i = 0; i < shape.Road.Length; i++)
        {
            if (shape.Road[i].Place.Y < View.Lower || shape.Road[i].Place.Y > View.Upper) continue;
            var picture = i % 2 == 0 ? even : odd;
            var piece = list.Enter(shape.Road[i].Transform, 1);
            var area = new Rect(picture.Offset - picture.Full / 2, picture.Source.Size / PictureTable.PixelsPerUnit);
            list.Add(picture.Page, picture.Source, area, light, light);
            list.Leave(piece);
        }
        list.Leave(whole);
    }
}
