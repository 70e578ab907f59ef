using System.Globalization;
namespace Cubegrove.Game.App.Look;

/// <summary>Emblem of a team: one of eight crests with one of thirteen signs on it.</summary>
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

    /// <summary>Shows the emblem that a server has sent as text. Unknown values show the first emblem.</summary>
    public void Show(string logo)
    {
        var isKnown = int.TryParse(logo, CultureInfo.InvariantCulture, out var icon) && icon is >= 0 and < Count;
        Show(isKnown ? icon : 0);
    }

    /// <summary>Pictures of an emblem. Each number has a different pair, and successive numbers differ in both crest and sign.</summary>
    public static (string Crest, string Sign) PicturesOf(int icon) =>
        ($"team/crest-{icon % Crests}", $"team/sign-{(icon / Crests + icon) % Signs}");
}
