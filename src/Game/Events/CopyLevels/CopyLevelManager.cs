using Cubegrove.Game.Board;
using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Events;

/// <summary>
/// Base of events that have levels of their own, on a way beside that through the game. Each level opens the next one, and behind some
/// of them stands a chest. <see cref="CopyLevelEvents"/> holds what differs.
/// </summary>
public abstract class CopyLevelManager : DatedEventManager, IKeepsLevelStars
{
    readonly SavedLevelNumbers starNum;
    readonly SavedCount getPrizeCount;

    /// <param name="firstFile">The number of the first level's file; the others follow.</param>
    private protected CopyLevelManager(
        string isValidKey, string endTimeKey, string openedKey, string prizeCountKey, string starsKey, EventDate date,
        LevelKind kind, int levels, int firstFile, LevelDifficulty difficulty = LevelDifficulty.normal) : base(isValidKey, endTimeKey, openedKey, date)
    {
        (Kind, getPrizeCount, starNum) = (kind, new(prizeCountKey), new(starsKey, static level => ref level.stars));
        Levels = [.. Enumerable.Range(0, levels).Select(index => new LevelInfo
        {
            index = index, displayName = $"{index + 1}", fileName = $"zvq_level_{firstFile + index:00000}", kind = kind, difficulty = difficulty,
        })];
        starNum.LoadInto(Levels);
    }

    public LevelKind Kind { get; }
    public virtual string Country => "scene/blossom";
    public abstract string MapWindow { get; }
    protected override int FirstLevel => EventGate.From(0);

    /// <summary>Stars and chests can be seen until another time begins.</summary>
    protected override void Reset() { }

    public override void Begin(Period period)
    {
        base.Begin(period);
        (getPrizeCount.Value, SeenLevelIndex) = (0, null);
        foreach (var level in Levels) level.stars = 0;
        Save();
        AdjustEventTable.TrackMoment(Moments.Begun);
    }

    // ---- the way

    public IReadOnlyList<LevelInfo> Levels { get; }
    /// <summary>Else only its chests are won, and one star is as good as three.</summary>
    public virtual bool CountsStars => true;

    /// <summary>The one after the last that was won. It counts from 0, and so there is none when all are won.</summary>
    public int CurrentLevelIndex => Levels.Count - Levels.Reverse().TakeWhile(static level => level.stars == 0).Count();

    /// <summary>The level at which the player has last seen himself on its map.</summary>
    public int? SeenLevelIndex { get; set; }

    /// <summary>The best result counts.</summary>
    public void UpdateLevelStars(int index, int stars)
    {
        if (index >= 0 && index < Levels.Count) Levels[index].stars = Math.Max(Levels[index].stars, stars);
        Save();
    }

    void Save() => starNum.Save(Levels, upTo: Levels.Count - 1);

    void IKeepsLevelStars.OnLevelWon(int index, int stars)
    {
        ReportWin(index);
        UpdateLevelStars(index, stars);
    }

    protected virtual void ReportWin(int index) { }

    void IKeepsLevelStars.OnLevelLost(int index)
    {
        const int reported = 10;
        if (index < reported) AdjustEventTable.TrackOnce($"{Moments.FailKey}{index + 1}", $"copy_level_{index + 1}_first_lost");
    }

    // ---- its chests

    /// <summary>In the order of the way.</summary>
    public abstract IReadOnlyList<CopyChest> Chests { get; }
    /// <summary>There is nothing more to win then.</summary>
    protected virtual bool EndsWithChest => true;
    public int ChestsTaken => getPrizeCount;

    /// <summary>Its level is won. It is lost, if nobody opens it before the event has ended.</summary>
    public override bool CanClaimPrize => IsUnlocked && IsValid && getPrizeCount < Chests.Count && CurrentLevelIndex > Chests[getPrizeCount].Level;
    protected override bool HoldsOn => false;

    /// <summary>Gives the prize that waits; nothing if none does.</summary>
    public RewardBundle ClaimPrize()
    {
        if (!CanClaimPrize) return new();
        var prize = Chests[getPrizeCount].Prize;
        Give(prize);
        getPrizeCount.Value++;
        if (EndsWithChest) End();
        if (Moments.ChestOpened != "") AdjustEventTable.TrackMoment(Moments.ChestOpened);
        AdjustEventTable.TrackMoment(getPrizeCount == 1 ? Moments.FirstChest : $"copy_chest_{getPrizeCount.Value}");
        return prize;
    }

    /// <summary>Tells analytics, once for each player.</summary>
    public void ReportMapSeen() => AdjustEventTable.TrackOnce(Moments.EnterKey, "copy_map_first_seen");

    private protected abstract CopyMoments Moments { get; }
}

/// <param name="Level">After which it stands; it counts from 0.</param>
public sealed record CopyChest(int Level, RewardBundle Prize);

/// <summary>What the attribution service is told by which name, and the keys that remember what it hears once. Some events share theirs.</summary>
sealed record CopyMoments(string FailKey, string EnterKey = "veko_first_enter_father_day_copy", string Begun = "copy_begun", string FirstChest = "copy_chest_1", string ChestOpened = "copy_chest_opened");
