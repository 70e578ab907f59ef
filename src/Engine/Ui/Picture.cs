using System.Numerics;
using Cubegrove.Engine.Pictures;
namespace Cubegrove.Engine.Ui;

/// <summary>
/// Shows a picture. A nine-slice picture, such as a panel, can have any size: its corners stay the same, and its children lie
/// inside its frame. Any other picture keeps its proportions.
/// </summary>
public class Picture(string name) : Node
{
    public string Image = name;
    /// <summary>Colour by which the picture's colours are multiplied; white changes nothing.</summary>
    public uint Tint = 0xffffff;

    /// <summary>Visible part from the left, for progress bars: 0 is nothing, 1 the whole picture.</summary>
    public float Fill = 1;

    PictureInfo? info;
    string? infoFor;

    PictureInfo Info
    {
        get
        {
            if (infoFor != Image) (info, infoFor) = (RunningGame.Current.Assets.Picture(Image), Image);
            return info!;
        }
    }

    protected override Vector2 MeasureContent(Vector2 room)
    {
        var info = Info;
        if (!info.Stretches)
        {
            var size = info.Size * Fit(info.Size, room);
            base.MeasureContent(size);
            return size;
        }
        var content = base.MeasureContent(room - info.Pad.Size) + info.Pad.Size;
        return Vector2.Max(content, Vector2.Min(info.Size, room));
    }

    /// <summary>
    /// Returns the scale of the picture: 1, or less if there is not enough space. With a fixed width or height the picture is
    /// scaled to that, and the other side follows.
    /// </summary>
    float Fit(Vector2 original, Vector2 room)
    {
        var maxScale = float.IsNaN(Width) && float.IsNaN(Height) ? 1 : float.MaxValue;
        return MathF.Min(maxScale, MathF.Min(room.X / original.X, room.Y / original.Y));
    }

    protected override void ArrangeContent(Rect room) =>
        base.ArrangeContent(Info is { Stretches: true } frame ? room.Shrink(frame.Pad) : room);

    public override string ToString() => $"{Image} {base.ToString()}";

    public Tween FillTo(float to, float seconds) => Tween.To(this, seconds, float.Lerp, () => Fill, value => Fill = value, to);

    protected override void DrawSelf(DrawList list)
    {
        if (info == null) return;
        if (Fill < 1) list.Clip(new(-Box.Width / 2, -Box.Height, Box.Width * (.5f + Math.Max(0, Fill)), Box.Height * 3));
        if (info.Stretches) list.AddNine(info, new(Vector2.Zero, Box.Size), Tint);
        else
        {
            var scale = MathF.Min(Box.Width / info.Size.X, Box.Height / info.Size.Y);
            var corner = (Box.Size - info.Size * scale) / 2 + (info.Offset - new Vector2(info.Edge.Left, info.Edge.Top)) * scale;
            list.Add(info.Page, info.Source, new(corner, info.Source.Size / PictureTable.PixelsPerUnit * scale), Tint, Tint);
        }
    }
}
