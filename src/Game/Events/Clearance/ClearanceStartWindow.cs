namespace Cubegrove.Game.Events;

/// <summary>Invitation to the race for players who have won every level of the game.</summary>
public sealed class ClearanceStartWindow() : JoinWindow("ClearanceTitle", "clearance/invitation", ClearanceManager.Instance)
{
    protected override string Greeting => "ClearanceDesc1";
    protected override string Rules => "ClearanceDesc2";
    protected override string PlayTextKey => "Enter";
    protected override void ShowRace() => PanelHelper.ShowPanel<ClearanceWindow>();

    /// <summary>
    /// Keeps the window open if joining failed. The loading symbol stays until the player closes the window and opens it again.
    /// </summary>
    protected override void OnFailed() { }
}
