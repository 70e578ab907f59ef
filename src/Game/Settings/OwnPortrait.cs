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
    /// <summary>The player's own, in the frame that it has now, or would have.</summary>
    public static void ShowPlayer(this Portrait portrait, bool? golden = null)
    {
        var player = UserPortraitManager.Instance;
        portrait.Show(player.GetPortrait(player.PortraitId).id, golden ?? Managers.Ask<IGildsPortrait>(static manager => manager.IsPortraitGolden));
    }
}
