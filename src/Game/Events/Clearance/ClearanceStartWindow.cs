namespace Cubegrove.Game.Events;

/// <summary>There are no more levels, but there is this.</summary>
public sealed class ClearanceStartWindow() : JoinWindow("ClearanceTitle", "clearance/invitation", ClearanceManager.Instance)
{
    protected override string Greeting => "ClearanceDesc1";
    protected override string Rules => "ClearanceDesc2";
    protected override string Play => "Enter";
    protected override void ShowRace() => PanelHelper.ShowPanel<ClearanceWindow>();

    /// <summary>The way back stays open, and the next showing lets the player try again.</summary>
    protected override void OnFailed() { }
}
