using System.Numerics;
using Cubegrove.Engine.Lettering;
using Cubegrove.Engine.Pictures;
namespace Cubegrove.Engine.Ui;

/// <summary>
/// A rectangle of a texture page (Source) and the parallelogram on the screen in which it is drawn, both in pixels. Top and
/// Bottom are the colours of a gradient, as premultiplied 0xAABBGGRR; an alpha of 0 gives additive blending. Mask is the
/// number of the mask through which the quad is seen, or 0.
/// </summary>
public readonly record struct Quad(
    int Page, Rect Source, Vector2 TopLeft, Vector2 TopRight, Vector2 BottomLeft, uint Top, uint Bottom, int Mask)
{
    public Vector2 BottomRight => TopRight + BottomLeft - TopLeft;
}

/// <summary>Converts pictures and letters to quads.</summary>
partial class DrawList
{
    Quad[] quads = new Quad[1024];
    ulong[] keys = new ulong[1024];
    int count;

    public ReadOnlySpan<Quad> Quads => quads.AsSpan(0, count);

    public void Add(int page, Rect source, Rect place, uint top, uint bottom, bool additive = false) => AddClipped(new(page, source,
        Vector2.Transform(place.Corner, state.View),
        Vector2.Transform(new(place.Right, place.Y), state.View),
        Vector2.Transform(new(place.X, place.Bottom), state.View),
        Premultiplied(top, additive), Premultiplied(bottom, additive), state.Mask));

    /// <summary>
    /// Adds a letter. "pen" is the point on the baseline where it begins. Without scale and rotation the letter is aligned to
    /// whole pixels, so that it stays sharp.
    /// </summary>
    public void AddLetter(in RasterLetter letter, Vector2 pen, uint top, uint bottom)
    {
        var size = letter.Source.Size;
        if (size.X == 0) return;
        if (MathF.Abs(state.View.M11 - PixelsPerUnit) > .001f || state.View.M12 != 0)
        {
            var place = new Rect(pen + new Vector2(letter.Left, letter.Top) / PixelsPerUnit, size / PixelsPerUnit);
            Add(letters.Page, letter.Source, place, top, bottom);
            return;
        }
        var at = Vector2.Transform(pen, state.View);
        var corner = new Vector2(MathF.Round(at.X) + letter.Left, MathF.Round(at.Y) + letter.Top);
        AddClipped(new(letters.Page, letter.Source,
            corner, corner + new Vector2(size.X, 0), corner + new Vector2(0, size.Y),
            Premultiplied(top), Premultiplied(bottom), state.Mask));
    }

    /// <summary>Adds a nine-slice picture: its corners keep their size, and the parts between them are stretched.</summary>
    public void AddNine(PictureInfo picture, Rect place, uint tint)
    {
        var edge = picture.Edge;
        place = new(place.X - edge.Left, place.Y - edge.Top, place.Width + edge.Size.X, place.Height + edge.Size.Y);
        var nine = picture.Nine;
        // the corners shrink if there is no room for them
        var fit = MathF.Min(1, MathF.Min(place.Width / nine.Size.X, place.Height / nine.Size.Y));
        Span<float> xs = [place.X, place.X + nine.Left * fit, place.Right - nine.Right * fit, place.Right];
        Span<float> ys = [place.Y, place.Y + nine.Top * fit, place.Bottom - nine.Bottom * fit, place.Bottom];
        var source = picture.Source;
        nine *= PictureTable.PixelsPerUnit;
        Span<float> us = [source.X, source.X + nine.Left, source.Right - nine.Right, source.Right];
        Span<float> vs = [source.Y, source.Y + nine.Top, source.Bottom - nine.Bottom, source.Bottom];
        for (var row = 0; row < 3; row++)
            for (var column = 0; column < 3; column++)
                Add(picture.Page, new(us[column], vs[row], us[column + 1] - us[column], vs[row + 1] - vs[row]),
                    new(xs[column], ys[row], xs[column + 1] - xs[column], ys[row + 1] - ys[row]), tint, tint);
    }

    /// <summary>Adds a picture centred on the current origin, in its original size or in the given one.</summary>
    internal void AddSprite(PictureInfo picture, Vector2? fixedSize, uint tint, bool additive)
    {
        var unit = PictureTable.PixelsPerUnit * state.PixelSize;
        if (fixedSize is { } size && picture.Stretches)
        {
            var previous = Enter(Matrix3x2.CreateScale(unit), 1);
            AddNine(picture, new(-size / unit / 2, size / unit), tint);
            Leave(previous);
            return;
        }
        var scale = fixedSize == null ? new Vector2(unit) : fixedSize.Value / picture.Full;
        var corner = (picture.Offset - picture.Full / 2) * scale;
        Add(picture.Page, picture.Source, new(corner, picture.Source.Size / PictureTable.PixelsPerUnit * scale), tint, tint, additive);
    }

    // ---- snapshots of nodes

    /// <summary>Draws a node and returns its quads, in units of its Space and relative to its position. Clears this list.</summary>
    internal Quad[] Capture(Node node)
    {
        const float far = 1e6f;
        Start(new(-far, -far, 2 * far, 2 * far), 1);
        state = state with
        {
            View = Matrix3x2.CreateTranslation(-node.Position.X, node.Position.Y), PixelSize = node.Nearest<Space>()!.PixelSize,
        };
        node.Draw(this);
        return Quads.ToArray();
    }

    /// <summary>Adds a quad returned by Capture at the current origin.</summary>
    internal void Add(in Quad quad) => AddClipped(quad with
    {
        TopLeft = Vector2.Transform(quad.TopLeft, state.View),
        TopRight = Vector2.Transform(quad.TopRight, state.View),
        BottomLeft = Vector2.Transform(quad.BottomLeft, state.View),
        Top = Faded(quad.Top), Bottom = Faded(quad.Bottom), Mask = state.Mask,
    });

    /// <summary>
    /// Adds the visible part of a quad. Its corners are calculated here, so that the graphics card needs no clip rectangle and
    /// no extra draw call. Rotated and mirrored quads are not cut: they are added completely or not at all.
    /// </summary>
    void AddClipped(in Quad quad)
    {
        var clip = state.Clip;
        if (quad.TopLeft.Y != quad.TopRight.Y || quad.TopRight.X < quad.TopLeft.X)
        {
            if (Shows(quad, clip)) Append(quad);
            return;
        }
        var place = new Rect(quad.TopLeft, new(quad.TopRight.X - quad.TopLeft.X, quad.BottomLeft.Y - quad.TopLeft.Y));
        var seen = place.And(clip);
        if (seen.Width <= 0 || seen.Height <= 0) return;
        if (seen == place) { Append(quad); return; }
        Vector2 from = (seen.Corner - place.Corner) / place.Size, part = seen.Size / place.Size;
        Append(quad with
        {
            Source = new(quad.Source.Corner + quad.Source.Size * from, quad.Source.Size * part),
            TopLeft = seen.Corner, TopRight = new(seen.Right, seen.Y), BottomLeft = new(seen.X, seen.Bottom),
        });
    }

    /// <summary>
    /// True if a rotated quad is shown: if its centre lies within the clip rectangle. At an edge of the window it is enough
    /// that a part of the quad lies within, since there is nothing beyond the edge that it could cover.
    /// </summary>
    bool Shows(in Quad turned, Rect clip)
    {
        var middle = (turned.TopRight + turned.BottomLeft) / 2;
        var half = Vector2.Max(Vector2.Abs(turned.TopLeft - middle), Vector2.Abs(turned.TopRight - middle));
        return middle.X > clip.X - (clip.X <= 0 ? half.X : 0) && middle.X < clip.Right + (clip.Right >= window.X ? half.X : 0)
            && middle.Y > clip.Y - (clip.Y <= 0 ? half.Y : 0) && middle.Y < clip.Bottom + (clip.Bottom >= window.Y ? half.Y : 0);
    }

    void Append(in Quad quad)
    {
        if (count == quads.Length)
        {
            Array.Resize(ref quads, count * 2);
            Array.Resize(ref keys, count * 2);
        }
        (quads[count], keys[count]) = (quad, Key);
        count++;
    }

    /// <summary>Converts 0xRRGGBB to the format of a quad, with the current opacity and brightness.</summary>
    uint Premultiplied(uint rgb, bool additive = false)
    {
        float alpha = state.Alpha, light = alpha * state.Light;
        uint Channel(int shift) => (uint)((rgb >> shift & 255) * light + .5f);
        return Channel(16) | Channel(8) << 8 | Channel(0) << 16 | (additive ? 0 : (uint)(alpha * 255 + .5f) << 24);
    }

    /// <summary>Applies the current opacity and brightness to a colour that is already premultiplied.</summary>
    uint Faded(uint colour)
    {
        float alpha = state.Alpha, light = alpha * state.Light;
        uint Channel(int shift, float part) => (uint)((colour >> shift & 255) * part + .5f) << shift;
        return Channel(24, alpha) | Channel(16, light) | Channel(8, light) | Channel(0, light);
    }
}
