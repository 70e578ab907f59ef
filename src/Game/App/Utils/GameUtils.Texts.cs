using Cubegrove.Game.Board;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.App;

/// <summary>Colours and names of pictures, and other small helper methods.</summary>
partial class GameUtils
{
    /// <summary>Returns the text colour for a cube's colour.</summary>
    public static uint GetColor(EColorType colour) => colour switch
    {
        EColorType.yellow => 0xd1970d,
        EColorType.red => 0xfb502a,
        EColorType.blue => 0x2485d9,
        EColorType.green => 0x14c32d,
        EColorType.purple => 0xa725c4,
        EColorType.orange => 0xd56104,
        _ => 0xffffff,
    };

    /// <summary>Returns the name of a booster's picture, or an empty string for anything else.</summary>
    public static string GetBoosterSpriteName(PrizeKind kind) => kind switch
    {
        PrizeKind.prop_hammer => "zvq_shopItem_Hammer",
        PrizeKind.prop_RandomPosRocket => "zvq_shopItem_Rocket",
        PrizeKind.prop_RandomPosBomb => "zvq_shopItem_Bomb",
        PrizeKind.prop_RandomPosBall => "zvq_shopItem_ColorBall",
        PrizeKind.prop_rocket_cross => "zvq_shopItem_CrossRocket",
        PrizeKind.prop_ferrisWheel => "zvq_shopItem_FerrisWheel",
        _ => "",
    };

    /// <summary>Returns the suffix of the cube's picture that shows which special piece a group of this size creates.</summary>
    public static string GetGroupSpecialSuffix(int count) => count switch { < 5 => "", < 7 => "_Rocket", < 9 => "_Bomb", _ => "_Color" };

    public static string RandomWinAdName() => $"AD_win0{1 + Dice.Looks.Below(6)}";

    public static bool IsDigitsOnly(string text) => text.All(char.IsAsciiDigit);

    /// <summary>Returns 0 or 1, alternating every Monday. Decides which of two events takes place in a week.</summary>
    public static int WeekParity(DateTime date) => (int)(date - new DateTime(1970, 1, 5)).TotalDays / 7 % 2;
}
