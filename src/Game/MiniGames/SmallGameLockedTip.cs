namespace Cubegrove.Game.MiniGames;

/// <summary>Message that says from which level on small games are available. Disappears after a moment.</summary>
public sealed class SmallGameLockedTip : Node
{
    const float FadeSeconds = .5f, StaySeconds = 2;

    Action? onHidden;

    public SmallGameLockedTip()
    {
        (Width, Active) = (560, false);
        var text = Paragraph().Left().Localise("SmallGameReachLv3", SmallGameManager.Entries[0].UnlockLevel);
        Add(Plate(Cream, Picture("timed/watch", Huge), Column(Heading("SmallGameName").Left(), text).Wide()));
    }

    /// <param name="then">Called once, when the message has disappeared.</param>
    public void Show(Action? then = null)
    {
        (onHidden, Active, Alpha) = (then, true, 0);
        KillTweens();
        FadeTo(1, FadeSeconds);
        StopTasks();
        After(FadeSeconds + StaySeconds, Hide);
    }

    void Hide()
    {
        Active = false;
        var then = onHidden;
        onHidden = null;
        then?.Invoke();
    }
}
