namespace Cubegrove.Game.MiniGames;

/// <summary>Says from which level on there are small games, and goes by itself.</summary>
public sealed class SmallGameLockedTip : Node
{
    const float FadeSeconds = .5f, StaySeconds = 2;

    Action? onHidden;

    public SmallGameLockedTip()
    {
        (Width, Active) = (560, false);
        Add(Plate(Cream, Picture("timed/watch", Huge), Column(Heading("SmallGameName").Left(), Paragraph().Left().Say("SmallGameReachLv3", SmallGameManager.Entries[0].UnlockLevel)).Wide()));
    }

    /// <param name="then">Once, when it has gone.</param>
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
