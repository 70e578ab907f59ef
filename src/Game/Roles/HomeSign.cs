namespace Cubegrove.Game.Roles;

/// <summary>Current look of an event's or offer's button on the home screen.</summary>
/// <param name="SecondsLeft">
/// Seconds until the event ends; below 1 the button shows <see cref="EndedText"/>. Null for buttons that have no time limit.
/// </param>
public sealed record HomeSign(string Picture, int? SecondsLeft)
{
    /// <summary>True if the event needs the player's attention: a prize can be claimed, or a race can be joined.</summary>
    public bool HasAlert { get; init; }
    /// <summary>Number of items that can be collected, shown in a badge.</summary>
    public int BadgeCount { get; init; }
    /// <summary>Progress towards the next prize, from 0 to 1, shown as a bar.</summary>
    public float? Part { get; init; }
    public string EndedText { get; init; } = "Finished";
    /// <summary>Formats the seconds left.</summary>
    public Func<int, string> FormatTime { get; init; } = GameUtils.FormatTimeLeft;
    /// <summary>Picture that is drawn over <see cref="Picture"/>. It turns now and then while <see cref="HasAlert"/> is true.</summary>
    public string TurningPicture { get; init; } = "";
    /// <summary>Shown instead of the time left, for events with fixed dates.</summary>
    public string Dates { get; init; } = "";
    /// <summary>Short text in the corner, such as the player's rank or the number of levels won in a row.</summary>
    public string Note { get; init; } = "";
}
