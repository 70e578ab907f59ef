using Cubegrove.Game.MiniGames;
using Cubegrove.Game.Rankings;
using Cubegrove.Game.Rewards;
using Cubegrove.Game.Shop;
using Cubegrove.Game.Teams;
namespace Cubegrove.Game.Events;

/// <summary>Has a place on the home screen, under the others on its side.</summary>
public interface IStandsOnHome
{
    /// <summary>How it looks just now; without a sign nothing stands there. Asked once a second.</summary>
    HomeSign? Sign { get; }
    void OnTapped();
    /// <summary>Once: it may get a movement of its own.</summary>
    void Enliven(Node entry) { }

    /// <summary>What flies there after a won level.</summary>
    string TokenPicture => "";
    /// <summary>What it says to that: a text, and the number in it.</summary>
    (string Text, int Count)? Hint => null;
    /// <summary>Offers stand on the right, events on the left.</summary>
    bool IsOffer => false;
}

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

/// <summary>While it runs, the small games have no place there.</summary>
public interface ITakesPlaceOfGames
{
    bool IsValid { get; }
}
