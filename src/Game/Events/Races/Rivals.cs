using Cubegrove.Game.Backend;
using Cubegrove.Game.Board;
using Cubegrove.Game.Map;
namespace Cubegrove.Game.Events;

/// <summary>
/// Starts races for samples and tests, whatever the date is. The other players are invented, and arrive like an answer of the server.
/// </summary>
public static class Rivals
{
    static readonly string[] Names =
    [
        "Mia", "Leonardo", "Софья", "ゆうき", "Anna-Lena", "Maximilian of the Old Windmill", "김민준", "Chloé", "MMMMMMMMMMM", "Olga",
    ];

    /// <summary>Returns an invented player. Equal numbers always return the same player.</summary>
    public static VantrelData Player(int i) => new()
    {
        Name = Names[i * 7 % Names.Length],
        PortraitId = i * 5 % 9,
        GoldPortrait = i % 4 == 1 ? VantrelData.Dt2Str(Clock.UtcNow.AddDays(1)) : "",
    };

    /// <summary>Starts a race whose first day is already over.</summary>
    public static void Begin(EventManager race, int hoursLeft)
    {
        EventSamples.Unlock();
        race.Begin(new(Clock.UtcNow.Date.AddDays(-1), Clock.UtcNow.AddHours(hoursLeft)));
    }

    /// <summary>
    /// Shows the map after a won level, with the tokens of the level flying to the entry of their event. No windows open by themselves, as
    /// they would cover it.
    /// </summary>
    public static void ShowMap(int level, LevelToken token, int count, Action begin)
    {
        GameStart.SetUpPlayer(Math.Max(level, 2));           // the player has just won the level before
        begin();
        GamePlay.mGameStatus.TokensWon(token) = count;
        GamePlay.mGameStatus.mapShownLevel--;
        RunningGame.Current.Screen.Add(new MapScene());
        RunningGame.Current.Screen.Run(StopAfterProgress());
    }

    static IEnumerator<Wait> StopAfterProgress()
    {
        var status = GamePlay.mGameStatus;
        yield return Wait.Until(() => status.mapShownLevel == status.mapTargetLevel);
        LevelMapLoaded.Instance?.FinishChainStay();
    }

    /// <summary>Puts the player into a group with one member for each score.</summary>
    /// <param name="own">Index of the player's own score.</param>
    public static void Join(RaceManager race, IEnumerable<int> scores, int own, Action<VantrelData, int> setScore) =>
        VantrelHelper.Instance.OnGroupAnswered(race.Category, "rivals", [.. scores.Select((score, i) =>
        {
            var player = Player(i);
            setScore(player, score);
            return new GroupMember(i == own ? VantrelHelper.Instance.UserIdMD5 : $"rival {i}", player, IsMe: i == own);
        })], isFinal: race.IsEnded);
}
