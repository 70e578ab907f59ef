namespace Cubegrove.Game.Roles;

/// <summary>How a place on the home screen looks just now.</summary>
/// <param name="SecondsLeft">Until the event ends. Below 1 it says <see cref="WhenOver"/>. What always stands there has none.</param>
public sealed record HomeSign(string Picture, int? SecondsLeft)
{
    /// <summary>Something waits there: a prize, a race to join.</summary>
    public bool Calls { get; init; }
    /// <summary>How many things can be taken there. A badge counts them.</summary>
    public int Waiting { get; init; }
    /// <summary>How far the player is on the way to the next prize, from 0 to 1. A bar shows it.</summary>
    public float? Part { get; init; }
    public string WhenOver { get; init; } = "Finished";
    /// <summary>How the time that is left is written.</summary>
    public Func<int, string> WriteTime { get; init; } = GameUtils.FormatDays;
    /// <summary>A picture over the first one that turns now and then, as long as it calls.</summary>
    public string TurningPart { get; init; } = "";
    /// <summary>The days on which it runs, written in place of the time that is left.</summary>
    public string Dates { get; init; } = "";
    /// <summary>A few letters in its corner: the player's place, levels won in a row.</summary>
    public string Note { get; init; } = "";
}
