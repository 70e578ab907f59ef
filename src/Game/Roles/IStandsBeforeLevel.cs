using Cubegrove.Game.Events;
namespace Cubegrove.Game.Roles;

/// <summary>Has a place in the window before a level, beside others, while <see cref="ICallsForEvents"/> asks for them.</summary>
public interface IStandsBeforeLevel
{
    bool IsThere => true;
    /// <summary>Only what belongs to it calls for this event.</summary>
    Festival Festival => Festival.Harbour;
    string Picture { get; }
    /// <summary>When it is, as players read it.</summary>
    string Days { get; }
    /// <summary>How long it still runs, where that stands in their place.</summary>
    int? SecondsLeft => null;

    /// <summary>Below its picture, once a second.</summary>
    void Name(Text caption)
    {
        if (SecondsLeft is { } seconds) caption.ShowTimeLeft(seconds); else caption.Show(Days);
    }

    /// <summary>From 0 to 1, how far the player is, if a bar shows it.</summary>
    float Part => 0;
    void OnTapped();
}
