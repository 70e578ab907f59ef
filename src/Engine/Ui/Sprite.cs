using System.Numerics;
using Cubegrove.Engine.Pictures;
namespace Cubegrove.Engine.Ui;

/// <summary>A picture in a Space, in its original size and centred on its position. With an empty name nothing is drawn.</summary>
public class Sprite(string image = "") : Node
{
    public string Image = image;
    /// <summary>Multiplied with the picture's colours.</summary>
    public uint Tint = 0xffffff;
    /// <summary>True for additive blending.</summary>
    public bool Glows;
    /// <summary>Size in units of the Space, if it differs from the original. A nine-slice picture keeps its corners.</summary>
    public Vector2? Size;

    PictureInfo? info;
    string infoFor = "";

    public Tween TintTo(uint to, float seconds) => Tween.To(this, seconds, Colour.Mix, () => Tint, value => Tint = value, to);

    protected override void DrawSelf(DrawList list)
    {
        if (Image == "") return;
        if (infoFor != Image) (info, infoFor) = (RunningGame.Current.Assets.Picture(Image), Image);
        list.AddSprite(info!, Size, Tint, Glows);
    }

    public override string ToString() => $"{Image} {base.ToString()}";
}
