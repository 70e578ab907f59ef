namespace Cubegrove.Game.Roles;

/// <summary>
/// Implemented by events that are shown above the goals of a level while their holiday (<see cref="IHoliday"/>) runs.
/// </summary>
public interface ILevelEntrySource
{
    bool IsAvailable => true;
    /// <summary>The holiday to which the event belongs.</summary>
    Festival Festival => Festival.Harbour;
    string Picture { get; }
    /// <summary>The event's dates, formatted for players.</summary>
    string Days { get; }
    /// <summary>Seconds until the event ends, or null to show <see cref="Days"/> instead.</summary>
    int? SecondsLeft => null;

    /// <summary>Updates the caption below the picture. Called once a second.</summary>
    void Name(Text caption)
    {
        if (SecondsLeft is { } seconds) caption.ShowTimeLeft(seconds); else caption.Show(Days);
    }

    /// <summary>The player's progress, from 0 to 1, shown as a bar. The bar is hidden at 0.</summary>
    float Part => 0;
    void OnTapped();
}
