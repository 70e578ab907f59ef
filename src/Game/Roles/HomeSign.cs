namespace Cubegrove.Game.Roles;

/// <param name="SecondsLeft">Below 1 it says that it is over, or whatever else a player may do then. What always stands there has none.</param>
public sealed record HomeSign(string Picture, int? SecondsLeft)
{
    /// <summary>Something waits there: a prize, a race to join.</summary>
    public bool Calls { get; init; }
    /// <summary>So many things can be taken there.</summary>
    public int Waiting { get; init; }
    /// <summary>From 0 to 1, how far the player is with what comes next. A bar shows it.</summary>
    public float? Part { get; init; }
    public string WhenOver { get; init; } = "Finished";
    /// <summary>How the time that is left is written.</summary>
    public Func<int, string> WriteTime { get; init; } = GameUtils.FormatDays;
    /// <summary>A picture over the first one that turns now and then, as long as it calls.</summary>
    public string TurningPart { get; init; } = "";
    /// <summary>What stands in the calendar says its days in place of the time left.</summary>
    public string Dates { get; init; } = "";
    /// <summary>The player's place, levels won in a row.</summary>
    public string Note { get; init; } = "";
}
