using Cubegrove.Game.Board;
namespace Cubegrove.Game.Map;

// What the map and the home screen ask of others. Each is a manager that has one or more of these; none has to be there.

/// <summary>Takes the place of the way through the levels while it runs: for those who have finished it.</summary>
public interface IReplacesWay
{
    /// <summary>It runs, or its end waits for something.</summary>
    bool IsValid { get; }
    bool IsEnded { get; }
    /// <summary>Nothing, until the player has joined.</summary>
    LevelInfo? GetCurrentLevelInfo();
    /// <summary>Stands on the home screen where the play button was.</summary>
    Node BuildEntrance();
}

/// <summary>Hears from other players how far they are.</summary>
public interface IKnowsNewestLevel
{
    int HighestLevel { get; }
}

/// <summary>Goes on by the player's stars, from stage to stage.</summary>
public interface IHasStages
{
    void SyncStage();
}

/// <summary>The player's team.</summary>
public interface ITeam
{
    bool HasJoined { get; }
    /// <summary>Of team mates whom the player could help.</summary>
    int OpenRequests { get; }
    bool MayAskForLives { get; }
}

/// <summary>Somebody who runs away over the map.</summary>
public interface IHasThief
{
    /// <summary>Where that is; nothing while nobody runs.</summary>
    int? ThiefLevel { get; }
}

/// <summary>A snowman of the player's own.</summary>
public interface IHasSnowman
{
    /// <summary>Then he stands on the map.</summary>
    bool IsDone { get; }
}
