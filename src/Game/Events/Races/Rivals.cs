using Cubegrove.Game.Backend;
namespace Cubegrove.Game.Events;

/// <summary>Players who don't exist, for pictures and tests of races. They come as a server would send them.</summary>
public static class Rivals
{
    static readonly string[] Names = ["Mia", "Leonardo", "Софья", "ゆうき", "Anna-Lena", "Maximilian of the Old Windmill", "김민준", "Chloé", "Max", "Olga"];

    /// <summary>One for each score; the player is one of them.</summary>
    public static void Join(RaceManager race, IEnumerable<int> scores, int own, Action<VantrelData, int> setScore) =>
        VantrelHelper.Instance.OnGroupAnswered(race.Category, "rivals", [.. scores.Select((score, i) =>
        {
            var player = new VantrelData { Name = Names[i * 7 % Names.Length], PortraitId = i * 5 % 9, GoldPortrait = i % 4 == 1 ? VantrelData.Dt2Str(Clock.UtcNow.AddDays(1)) : "" };
            setScore(player, score);
            return new GroupMember($"rival {i}", player, IsMe: i == own);
        })]);
}
