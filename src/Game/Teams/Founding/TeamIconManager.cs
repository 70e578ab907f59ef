namespace Cubegrove.Game.Teams;

/// <summary>The emblem of the team that the player is about to found. Each start of the game proposes another one.</summary>
public sealed class TeamIconManager
{
    public static TeamIconManager Instance => RunningGame.Get<TeamIconManager>();

    public int SelectedIconId { get; set; } = Dice.Game.Below(TeamIcon.Count);
}
