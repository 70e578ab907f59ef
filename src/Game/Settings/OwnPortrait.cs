using Cubegrove.Game.Player;
namespace Cubegrove.Game.Settings;

/// <summary>Lends the player's portrait a golden frame for a while.</summary>
public interface IGildsPortrait
{
    /// <summary>In UTC; the minimum date for never.</summary>
    DateTime GoldenUntil => default;
    bool IsPortraitGolden => Clock.UtcNow < GoldenUntil;
}

public static class OwnPortrait
{
    /// <summary>Which of the nine friends stands for the player.</summary>
    public static int Id => UserPortraitManager.Instance.GetPortrait(UserPortraitManager.Instance.PortraitId).id;
    public static bool IsGolden => Managers.Ask<IGildsPortrait>(static manager => manager.IsPortraitGolden);

    /// <summary>The player's own, in the frame that it has now, or would have.</summary>
    public static void ShowPlayer(this Portrait portrait, bool? golden = null) => portrait.Show(Id, golden ?? IsGolden);
    public static void ShowPlayer(this Friend friend) => friend.Show(Id, IsGolden);
}
