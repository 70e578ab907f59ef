using System.Text.Json.Nodes;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.Events;

/// <summary>Ninety-nine others run along who don't exist. When a run begins it is drawn who of them falls at which stage.</summary>
partial class LavaActivityManager
{
    public const int All = 100;
    const int Seeds = 99999;

    /// <summary>How likely it is that one arrives, that two do, and so on.</summary>
    static readonly int[] WinnerWeights = [13, 13, 13, 13, 13, 13, 63, 63, 63, 125, 250, 250, 63, 38, 13];

    readonly Saved<int> seed = new("_KeySeed_LavaActivityManager");
    readonly Saved<string> passIds = new("_KeyPassIds_LavaActivityManager"), knockOutIds = new("_KeyKnockOutIds_LavaActivityManager");

    /// <summary>Who is still there after a stage. The player is number 0.</summary>
    public IReadOnlyList<int> GetRoundListA(int stage) => Read(passIds, stage);
    /// <summary>Who falls in this round.</summary>
    public IReadOnlyList<int> GetRoundListB(int stage) => Read(knockOutIds, stage);

    /// <summary>Those who share the coins. The player is one of them, whatever has become of the others.</summary>
    public IReadOnlyList<int> Winners => GetRoundListA(Stages - 1) is { Count: > 0 } winners ? winners : [0];

    /// <summary>How many stand on a stone when all who reach it have come.</summary>
    public int CountPlayers(int place) => place < Stages ? GetRoundListA(place).Count + GetRoundListB(place).Count : Winners.Count;

    /// <summary>The same ones as long as the run lasts, also after a restart.</summary>
    public IReadOnlyList<LavaUserRecord> GetUsers()
    {
        var portraits = UserPortraitManager.Instance;
        var dice = new Dice((ulong)seed.Value);
        return [new(OwnPortrait.Id, IsMe: true, OwnPortrait.IsGolden),
            .. Enumerable.Range(1, All - 1).Select(_ => new LavaUserRecord(portraits.Entries[dice.Below(portraits.Entries.Count)].id, IsMe: false, GoldFrame: dice.Below(10) == 0))];
    }

    void DrawEntrants()
    {
        seed.Value = Dice.Game.Below(Seeds);
        List<int> left = [.. Enumerable.Range(0, All)];
        List<int[]> pass = [], knockOut = [];
        foreach (var count in CountFalls(All - DrawWinners()))
        {
            var falls = new int[count];
            for (var i = 0; i < count; i++)
            {
                var place = 1 + Dice.Game.Below(left.Count - 1);                         // never the player
                falls[i] = left[place];
                left.RemoveAt(place);
            }
            knockOut.Add(falls);
            pass.Add([.. left]);
        }
        (passIds.Value, knockOutIds.Value) = (Write(pass), Write(knockOut));
    }

    static int DrawWinners()
    {
        var draw = Dice.Game.Below(WinnerWeights.Sum());
        return WinnerWeights.TakeWhile(weight => (draw -= weight) >= 0).Count() + 1;
    }

    /// <summary>Nearly half of them at the first stage, then fewer and fewer.</summary>
    static int[] CountFalls(int all)
    {
        float last = Dice.Game.Between(.07f, .1f), fifth = Dice.Game.Between(.07f, .1f), third = Dice.Game.Between(.15f, .2f);
        int[] falls = [0, .. new[] { .25f - third, third, .15f - fifth, fifth, .15f - last, last }.Select(part => (int)(part * all))];
        falls[0] = all - falls.Sum();
        return falls;
    }

    // ---- saved as 0,4,7,;0,7,;

    static string Write(IEnumerable<int[]> stages) => string.Concat(stages.Select(static ids => string.Concat(ids.Select(static id => $"{id},")) + ";"));

    static int[] Read(string text, int stage) =>
        [.. (text.Split(';').ElementAtOrDefault(stage) ?? "").Split(',').Where(static part => int.TryParse(part, out _)).Select(int.Parse)];

    // ---- reports

    JsonObject Standing(int stage) => new() { ["marsh_num"] = GetRoundListA(stage).Count, ["marsh_stage"] = Progress };
}

/// <summary>Somebody who runs over the lava.</summary>
public sealed record LavaUserRecord(int PortraitId, bool IsMe, bool GoldFrame);
