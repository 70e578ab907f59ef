namespace Cubegrove.Game.Events;

public sealed class ClearanceWindow() : RaceWindow("ClearanceTitle", ClearanceManager.Instance)
{
    protected override void OnLeft() => ClearanceManager.Instance.Renew();
}
