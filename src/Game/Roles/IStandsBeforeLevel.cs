namespace Cubegrove.Game.Roles;

/// <summary>An event that has a place above the goals of a level, as long as its holiday runs. That is an <see cref="ICallsForEvents"/>.</summary>
public interface IStandsBeforeLevel
{
    bool IsThere => true;
    /// <summary>The holiday to which it belongs.</summary>
    Festival Festival => Festival.Harbour;
    string Picture { get; }
    /// <summary>The days on which it runs, as players read them.</summary>
    string Days { get; }
    /// <summary>Until it ends, if that is to be shown in place of the days.</summary>
    int? SecondsLeft => null;

    /// <summary>Writes what stands below its picture. Called once a second.</summary>
    void Name(Text caption)
    {
        if (SecondsLeft is { } seconds) caption.ShowTimeLeft(seconds); else caption.Show(Days);
    }

    /// <summary>How far the player is, from 0 to 1. A bar shows it, unless it is 0.</summary>
    float Part => 0;
    void OnTapped();
}
