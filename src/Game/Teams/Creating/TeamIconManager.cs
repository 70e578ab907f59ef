namespace Cubegrove.Game.Teams;

/// <summary>Keeps the emblem for the team that the player is about to create. Each start of the game suggests a random one.</summary>
public sealed class TeamIconManager
{
    public static TeamIconManager Instance => RunningGame.Get<TeamIconManager>();

    public int SelectedIconId { get; set; } = Dice.Game.Below(TeamIcon.Count);
}
