using Cubegrove.Game.Board;
using Cubegrove.Game.Events;
using Cubegrove.Game.Rankings;
using Cubegrove.Game.Rewards;
using Cubegrove.Game.Shop;
namespace Cubegrove.Game.LevelFlow;

// How events take part in a level. Each is a manager that has one or more of these; none has to be there.

/// <summary>What a won level brings to events, in the order in which they get it.</summary>
public enum LevelToken { pass, skyRace, spaceMission, teamTreasure, teamBattle, cupRace, clearance, winningStreak }

/// <summary>An event that collects tokens of won levels.</summary>
public interface ITakesTokens
{
    LevelToken Token { get; }
    /// <summary>It runs, has room for more, and the player takes part.</summary>
    bool IsOpen { get; }
    /// <summary>At every win that counts; 0 if it isn't open.</summary>
    void AddTokens(int count);
}

/// <summary>Goes on with every level that is won for the first time.</summary>
public interface IWinsWithLevel
{
    void OnLevelWon(int stars);
}

/// <summary>Shows over the window of a won level what that has brought it.</summary>
public interface IShowsGain
{
    /// <summary>Begins when it is shown, and goes by itself. None, if there is nothing to show.</summary>
    Node? ShowGain();
}

/// <summary>Collects stars that the player did not have before.</summary>
public interface ICollectsStars
{
    void OnStarsWon(int count);
}

/// <summary>An event with levels of its own: it keeps their stars.</summary>
public interface IKeepsLevelStars
{
    LevelKind Kind { get; }
    /// <summary>Behind the board.</summary>
    string Country { get; }
    /// <summary>The window with its map, to which players come back from its levels.</summary>
    string MapWindow { get; }
    void OnLevelWon(int index, int stars) => UpdateLevelStars(index, stars);
    void OnLevelLost(int index) { }
    void UpdateLevelStars(int index, int stars);

    static IKeepsLevelStars? Of(LevelInfo level) => Managers.All<IKeepsLevelStars>().FirstOrDefault(keeper => keeper.Kind == level.kind);
}

/// <summary>Opens small games at certain levels.</summary>
public interface IUnlocksGames
{
    /// <summary>Yes: the level that was just reached has opened one.</summary>
    bool UnlockByLevel(int levelIndex);
}

/// <summary>An event that pays more for harder levels, and says so before them.</summary>
public interface IPaysByHardness
{
    bool IsRunning { get; }
    string TokenPicture { get; }
}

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

/// <summary>While it runs, players are shown what else there is.</summary>
public interface ICallsForEvents
{
    bool IsValid { get; }
    Festival Festival => Festival.Harbour;
    /// <summary>Stands above them, and says why they are there.</summary>
    Node BuildBanner() => new();
}

/// <summary>Holds something that a lost level takes away.</summary>
public interface IHasStakes
{
    IEnumerable<Stake> GetStakes();
}

public enum StakeKind { crown, achievement, prize }

public readonly record struct Stake(StakeKind Kind, string Picture, string Count);
