using System.Numerics;
using Cubegrove.Engine.Pictures;
namespace Cubegrove.Engine.Ui;

/// <summary>A picture in a Space, in its original size and centred on its position. With an empty name nothing is drawn.</summary>
public class Sprite(string image = "") : Node
{
    public string Image = image;
    /// <summary>Colour by which the picture's colours are multiplied; white changes nothing.</summary>
    public uint Tint = 0xffffff;
    /// <summary>True for additive blending.</summary>
    public bool Glows;
    /// <summary>Size in units of the Space; null for the original size. The corners of a nine-slice picture stay the same.</summary>
    public Vector2? Size;

    PictureInfo? info;
    string infoFor = "";

    protected override void DrawSelf(DrawList list)
    {
        if (Image == "") return;
        if (infoFor != Image) (info, infoFor) = (RunningGame.Current.Assets.Picture(Image), Image);
        list.AddSprite(info!, Size, Tint, Glows);
    }

    public override string ToString() => $"{Image} {base.ToString()}";
}
