using Cubegrove.Game.Backend;
using Cubegrove.Game.Board;
using Cubegrove.Game.Map;
namespace Cubegrove.Game.Events;

/// <summary>
/// Starts races now, whatever day it is, against invented players who arrive as a server would send them. For pictures and tests.
/// </summary>
public static class Rivals
{
    static readonly string[] Names =
    [
        "Mia", "Leonardo", "Софья", "ゆうき", "Anna-Lena", "Maximilian of the Old Windmill", "김민준", "Chloé", "Max", "Olga",
    ];

    /// <summary>Returns an invented player, always the same one for a number.</summary>
    public static VantrelData Player(int i) => new()
    {
        Name = Names[i * 7 % Names.Length],
        PortraitId = i * 5 % 9,
        GoldPortrait = i % 4 == 1 ? VantrelData.Dt2Str(Clock.UtcNow.AddDays(1)) : "",
    };

    /// <summary>Starts a race that has already run for a day.</summary>
    public static void Begin(EventManager race, int hoursLeft)
    {
        EventSamples.Unlock();
        race.Begin(new(Clock.UtcNow.Date.AddDays(-1), Clock.UtcNow.AddHours(hoursLeft)));
    }

    /// <summary>Shows the map after a won level, with its tokens flying to their event.</summary>
    public static void ShowMap(int level, LevelToken token, int count, Action begin)
    {
        GameStart.SetUpPlayer(level);
        begin();
        GamePlay.mGameStatus.TokensWon(token) = count;
        GamePlay.mGameStatus.mapShownLevel--;
        RunningGame.Current.Screen.Add(new MapScene());
    }

    /// <summary>Puts the player into a group with one member for each score.</summary>
    public static void Join(RaceManager race, IEnumerable<int> scores, int own, Action<VantrelData, int> setScore) =>
        VantrelHelper.Instance.OnGroupAnswered(race.Category, "rivals", [.. scores.Select((score, i) =>
        {
            var player = Player(i);
            setScore(player, score);
            return new GroupMember(i == own ? VantrelHelper.Instance.UserIdMD5 : $"rival {i}", player, IsMe: i == own);
        })], isFinal: race.IsEnded);
}
