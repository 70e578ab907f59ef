using Cubegrove.Game.Events;
namespace Cubegrove.Game.Player;

/// <summary>Shows the portrait that the player has chosen.</summary>
public static class OwnPortrait
{
    /// <summary>Index of the chosen portrait, one of nine characters.</summary>
    public static int Id => UserPortraitManager.Instance.GetPortrait(UserPortraitManager.Instance.PortraitId).id;
    public static bool IsGolden => PassManager.Instance.IsPortraitGolden;

    /// <summary>
    /// Shows the player's portrait. <paramref name="golden"/> selects the golden or the plain frame; by default, the player's current one.
    /// </summary>
    public static void ShowPlayer(this Portrait portrait, bool? golden = null) => portrait.Show(Id, golden ?? IsGolden);
    public static void ShowPlayer(this SeatedCharacter character) => character.Show(Id, IsGolden);
}
