namespace Cubegrove.Game.Roles;

/// <summary>
/// Implemented by the managers of holidays, such as Halloween. During a holiday, its events (<see cref="ILevelEntrySource"/>) are
/// shown above the goals of a level.
/// </summary>
public interface IHoliday
{
    bool IsValid { get; }
    Festival Festival => Festival.Harbour;
    /// <summary>Builds the banner that is shown above these events and names the holiday.</summary>
    Node BuildBanner() => new();
}
