namespace Cubegrove.Game.Player;

/// <summary>
/// Local time in the time zone in which the game was first started, without changes to summer time. What a player gets for some minutes or
/// hours, such as unlimited lives, is measured by it, so that it lasts that long even for travellers.
/// </summary>
public sealed class HomeTime
{
    const int Unknown = int.MinValue;

    readonly Saved<int> savedMinutes = new("home time minutes from UTC", Unknown);

    int MinutesFromUtc
    {
        get
        {
            // at the first start, or after a developer has deleted all saved data
            if (savedMinutes == Unknown) savedMinutes.Value = (int)ZoneOffset.TotalMinutes;
            return savedMinutes;
        }
    }

    static TimeSpan ZoneOffset => Clock.Zone.GetUtcOffset(new DateTimeOffset(Clock.UtcNow, TimeSpan.Zero));
    static TimeSpan AheadOfLocal => TimeSpan.FromMinutes(RunningGame.Get<HomeTime>().MinutesFromUtc) - ZoneOffset;

    public static DateTime Now => Clock.Now + AheadOfLocal;
    /// <inheritdoc cref="Clock.In"/>
    public static DateTime In(TimeSpan time) => Clock.In(time) + AheadOfLocal;
}
