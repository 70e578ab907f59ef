namespace Cubegrove.Game.Events;

/// <summary>Invites players who have won all levels to the race.</summary>
public sealed class ClearanceStartWindow() : JoinWindow("ClearanceTitle", "clearance/invitation", ClearanceManager.Instance)
{
    protected override string Greeting => "ClearanceDesc1";
    protected override string Rules => "ClearanceDesc2";
    protected override string Play => "Enter";
    protected override void ShowRace() => PanelHelper.ShowPanel<ClearanceWindow>();

    /// <summary>Does nothing if joining failed. The player can close the window, open it again and retry.</summary>
    protected override void OnFailed() { }
}
