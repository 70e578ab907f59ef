using Cubegrove.Game.Events;
namespace Cubegrove.Game.Player;

public static class OwnPortrait
{
    /// <summary>Which of the nine friends stands for the player.</summary>
    public static int Id => UserPortraitManager.Instance.GetPortrait(UserPortraitManager.Instance.PortraitId).id;
    public static bool IsGolden => PassManager.Instance.IsPortraitGolden;

    /// <summary>The player's own, in the frame that it has now, or would have.</summary>
    public static void ShowPlayer(this Portrait portrait, bool? golden = null) => portrait.Show(Id, golden ?? IsGolden);
    public static void ShowPlayer(this Friend friend) => friend.Show(Id, IsGolden);
}
