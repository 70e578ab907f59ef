using System.Text.Json.Nodes;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.Events;

/// <summary>
/// The other 99 participants of a run over the lava, who are simulated.
/// A draw at the start decides at which stage each of them drops out, if at all.
/// </summary>
partial class LavaActivityManager
{
    public const int ParticipantCount = 100;
    const int SeedCount = 99999;

    /// <summary>Relative probabilities of the number of winners, the player included: one winner, two winners, and so on.</summary>
    static readonly int[] WinnerWeights = [13, 13, 13, 13, 13, 13, 63, 63, 63, 125, 250, 250, 63, 38, 13];

    readonly Saved<int> seed = new("_KeySeed_LavaActivityManager");
    readonly Saved<string> passIds = new("_KeyPassIds_LavaActivityManager"), knockOutIds = new("_KeyKnockOutIds_LavaActivityManager");

    /// <summary>Ids of the participants still in the run after a stage. The player's id is 0.</summary>
    public IReadOnlyList<int> GetRoundListA(int stage) => Read(passIds, stage);
    /// <summary>Ids of the participants who drop out at a stage.</summary>
    public IReadOnlyList<int> GetRoundListB(int stage) => Read(knockOutIds, stage);

    /// <summary>Ids of the participants who share the coins. The player is always one of them.</summary>
    public IReadOnlyList<int> Winners => GetRoundListA(Stages - 1) is { Count: > 0 } winners ? winners : [0];

    /// <summary>Number of participants who reach a stone, including those who drop out there.</summary>
    /// <param name="stone">Number of the stone, from 0 for the start to <see cref="Stages"/> for the end.</param>
    public int CountPlayers(int stone) => stone < Stages ? GetRoundListA(stone).Count + GetRoundListB(stone).Count : Winners.Count;

    /// <summary>Returns all participants by their ids. They stay the same until the run ends, even after a restart of the game.</summary>
    public IReadOnlyList<LavaUserRecord> GetUsers()
    {
        var portraits = UserPortraitManager.Instance;
        var dice = new Dice((ulong)seed.Value);
        var me = new LavaUserRecord(OwnPortrait.Id, IsMe: true, OwnPortrait.IsGolden);
        return [me, .. Enumerable.Range(1, ParticipantCount - 1).Select(_ => DrawUser())];

        LavaUserRecord DrawUser() =>
            new(portraits.Entries[dice.Below(portraits.Entries.Count)].id, IsMe: false, GoldFrame: dice.Below(10) == 0);
    }

    void DrawEntrants()
    {
        seed.Value = Dice.Game.Below(SeedCount);
        List<int> remaining = [.. Enumerable.Range(0, ParticipantCount)];
        List<int[]> pass = [], knockOut = [];
        foreach (var count in SplitDropouts(ParticipantCount - DrawWinnerCount()))
        {
            var dropouts = new int[count];
            for (var i = 0; i < count; i++)
            {
                var index = 1 + Dice.Game.Below(remaining.Count - 1);                    // never 0, which is the player
                dropouts[i] = remaining[index];
                remaining.RemoveAt(index);
            }
            knockOut.Add(dropouts);
            pass.Add([.. remaining]);
        }
        (passIds.Value, knockOutIds.Value) = (Write(pass), Write(knockOut));
    }

    static int DrawWinnerCount()
    {
        var draw = Dice.Game.Below(WinnerWeights.Sum());
        return WinnerWeights.TakeWhile(weight => (draw -= weight) >= 0).Count() + 1;
    }

    /// <summary>
    /// Splits the dropouts among the seven stages: about 45 % at the first, then 25 %, 15 % and 15 % at the three following pairs.
    /// </summary>
    static int[] SplitDropouts(int all)
    {
        float last = Dice.Game.Between(.07f, .1f), fifth = Dice.Game.Between(.07f, .1f), third = Dice.Game.Between(.15f, .2f);
        int[] dropouts = [0, .. new[] { .25f - third, third, .15f - fifth, fifth, .15f - last, last }.Select(part => (int)(part * all))];
        dropouts[0] = all - dropouts.Sum();
        return dropouts;
    }

    // ---- lists of ids as they are saved, one for each stage: 0,4,7,;0,7,;

    static string Write(IEnumerable<int[]> stages) => string.Concat(stages.Select(static ids => Write(ids) + ";"));
    static string Write(int[] ids) => string.Concat(ids.Select(static id => $"{id},"));

    static int[] Read(string text, int stage) =>
        [.. (text.Split(';').ElementAtOrDefault(stage) ?? "").Split(',').Where(static part => int.TryParse(part, out _)).Select(int.Parse)];

    // ---- analytics

    JsonObject BuildFacts(int stage) => new() { ["marsh_num"] = GetRoundListA(stage).Count, ["marsh_stage"] = Progress };
}

/// <summary>Participant of a run over the lava.</summary>
public sealed record LavaUserRecord(int PortraitId, bool IsMe, bool GoldFrame);
