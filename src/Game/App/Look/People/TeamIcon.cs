using System.Globalization;
namespace Cubegrove.Game.App.Look;

/// <summary>The picture of a team: one of eight crests with one of thirteen signs on it.</summary>
public sealed class TeamIcon : Picture
{
    const int Crests = 8, Signs = 13;
    public const int Count = Crests * Signs;

    readonly Picture sign;

    public TeamIcon(Size size = Normal) : base("team/crest-0")
    {
        Width = size switch { Huge => 150, Large => 100, _ => 68 };
        Add(sign = new Picture("team/sign-0") { Width = Width * .58f });
    }

    public void Show(int icon) => (Image, sign.Image) = PicturesOf(icon);

    /// <summary>As servers write it. What is no picture of ours becomes the first one.</summary>
    public void Show(string logo) => Show(int.TryParse(logo, CultureInfo.InvariantCulture, out var icon) && icon is >= 0 and < Count ? icon : 0);

    /// <summary>Neighbours differ in both, and no two teams' pictures are equal.</summary>
    public static (string Crest, string Sign) PicturesOf(int icon) => ($"team/crest-{icon % Crests}", $"team/sign-{(icon / Crests + icon) % Signs}");
}
