using Cubegrove.Game.Board;
using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Events;

/// <summary>
/// Base of events that have levels of their own, on a separate map. Winning a level unlocks the next one, and some levels have a chest with
/// a prize. The events themselves are in <c>CopyLevelEvents.cs</c>. None of them is released yet: see <see cref="EventGate"/>.
/// </summary>
public abstract class CopyLevelManager : DatedEventManager, IEventWithLevels
{
    readonly SavedLevelNumbers savedStars;
    readonly SavedCount chestsTaken;

    /// <param name="levels">Number of levels.</param>
    /// <param name="firstFile">Number of the first level's file. The other levels' files are numbered consecutively.</param>
    private protected CopyLevelManager(
        string isValidKey, string endTimeKey, string openedKey, string prizeCountKey, string starsKey, EventDate date,
        LevelKind kind, int levels, int firstFile, LevelDifficulty difficulty = LevelDifficulty.normal)
        : base(isValidKey, endTimeKey, openedKey, date)
    {
        (Kind, chestsTaken, savedStars) = (kind, new(prizeCountKey), new(starsKey, static level => ref level.stars));
        Levels = [.. Enumerable.Range(0, levels).Select(index => new LevelInfo
        {
            index = index,
            displayName = $"{index + 1}",
            fileName = $"zvq_level_{firstFile + index:00000}",
            kind = kind,
            difficulty = difficulty,
        })];
        savedStars.LoadInto(Levels);
    }

    public LevelKind Kind { get; }
    public virtual string Background => "scene/blossom";
    public abstract string MapWindow { get; }
    protected override int FirstLevel => EventGate.UnlockLevel;

    /// <summary>Does nothing, so that the map still shows stars and opened chests after the end. <see cref="Begin"/> clears them.</summary>
    protected override void Reset() { }

    public override void Begin(Period period)
    {
        base.Begin(period);
        (chestsTaken.Value, SeenLevelIndex) = (0, null);
        foreach (var level in Levels) level.stars = 0;
        Save();
        AdjustEventTable.TrackMoment(Moments.Begun);
    }

    // ---- levels

    public IReadOnlyList<LevelInfo> Levels { get; }
    /// <summary>False if the map doesn't show the stars of won levels.</summary>
    public virtual bool CountsStars => true;

    /// <summary>Zero-based index of the level after the last one that was won; the number of levels when all are won.</summary>
    public int CurrentLevelIndex => Levels.Count - Levels.Reverse().TakeWhile(static level => level.stars == 0).Count();

    /// <summary>Zero-based level at which the map has last shown the player; null if the map hasn't been opened yet.</summary>
    public int? SeenLevelIndex { get; set; }

    /// <summary>Saves the stars of a won level, unless the player has already won more in it.</summary>
    public void UpdateLevelStars(int index, int stars)
    {
        if (index >= 0 && index < Levels.Count) Levels[index].stars = Math.Max(Levels[index].stars, stars);
        Save();
    }

    void Save() => savedStars.Save(Levels, upTo: Levels.Count - 1);

    void IEventWithLevels.OnLevelWon(int index, int stars)
    {
        ReportWin(index);
        UpdateLevelStars(index, stars);
    }

    protected virtual void ReportWin(int index) { }

    void IEventWithLevels.OnLevelLost(int index)
    {
        const int reportedLevels = 10;
        if (index < reportedLevels) AdjustEventTable.TrackOnce($"{Moments.FailKey}{index + 1}", $"copy_level_{index + 1}_first_lost");
    }

    // ---- chests

    /// <summary>All chests, in the order of their levels.</summary>
    public abstract IReadOnlyList<CopyChest> Chests { get; }
    /// <summary>True if the event ends as soon as a chest is opened.</summary>
    protected virtual bool EndsWithChest => true;
    public int ChestsTaken => chestsTaken;

    /// <summary>True if the player has won the level of the next chest.</summary>
    public override bool CanClaimPrize =>
        IsUnlocked && IsValid && chestsTaken < Chests.Count && CurrentLevelIndex > Chests[chestsTaken].Level;
    /// <summary>Always false: the event ends on time, and a chest that the player hasn't opened is lost.</summary>
    protected override bool IsEndDelayed => false;

    /// <summary>Opens the next chest and gives its prize. Returns an empty bundle if the player hasn't won its level.</summary>
    public RewardBundle ClaimPrize()
    {
        if (!CanClaimPrize) return new();
        var prize = Chests[chestsTaken].Prize;
        Give(prize);
        chestsTaken.Value++;
        if (EndsWithChest) End();
        if (Moments.ChestOpened != "") AdjustEventTable.TrackMoment(Moments.ChestOpened);
        AdjustEventTable.TrackMoment(chestsTaken == 1 ? Moments.FirstChest : $"copy_chest_{chestsTaken.Value}");
        return prize;
    }

    /// <summary>Reports that the player has opened the map for the first time. Does nothing at later calls.</summary>
    public void ReportMapSeen() => AdjustEventTable.TrackOnce(Moments.EnterKey, "copy_map_first_seen");

    private protected abstract CopyMoments Moments { get; }
}

/// <param name="Level">Zero-based index of the level after which the chest stands.</param>
public sealed record CopyChest(int Level, RewardBundle Prize);

/// <summary>Names of what an event reports to the attribution service, and keys that save what was reported.</summary>
/// <param name="FailKey">Key for a lost level, without the number of the level at its end.</param>
/// <param name="EnterKey">Key for the first visit to the map. Some events share it.</param>
sealed record CopyMoments(
    string FailKey,
    string EnterKey = "veko_first_enter_father_day_copy",
    string Begun = "copy_begun",
    string FirstChest = "copy_chest_1",
    string ChestOpened = "copy_chest_opened");
