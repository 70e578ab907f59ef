using System.Globalization;
namespace Cubegrove.Game.Services;

/// <summary>
/// Adjusts the number of moves in later levels to the player's skill: players who had few moves left in the first levels get more,
/// others fewer.
/// </summary>
public sealed class UserLevelPolicyManager
{
    PolicyRange range = new(4, 15, []);

    public static UserLevelPolicyManager Instance => RunningGame.Get<UserLevelPolicyManager>();

    public void LoadPolicy()
    {
        GlboalConfigData Read(string key) => OnlineConfigStore.Instance.GetValue(ConfigTableId.user_level_policy, key);
        range = new(Read("begin_lv").AsInt(), Read("end_lv").AsInt(), [.. Read("policy").AsArray().Select(PolicyEntry.Read)]);
    }

    /// <summary>
    /// Returns by how much a level's number of moves changes; negative for fewer moves. 0 until the player has won all measured levels.
    /// </summary>
    public int GetExtraMoves(int levelIndex)
    {
        var movesLeft = 0;
        for (var level = range.BeginLevel; level <= range.EndLevel; level++)
        {
            if (PlayerFacts.MovesLeftRecord(level - 1) is not { } moves) return 0;
            movesLeft += moves;
        }
        return range.ChangeFor(movesLeft, levelIndex + 1);
    }

    /// <summary>Describes the measured levels, for the debugging window.</summary>
    public string DescribeRemainingMoves()
    {
        var levels = Enumerable.Range(range.BeginLevel, Math.Max(0, range.EndLevel - range.BeginLevel + 1));
        int?[] moves = [.. levels.Select(static level => PlayerFacts.MovesLeftRecord(level - 1))];
        return $"步数调整：{string.Concat(moves.Select(static left => $"{left ?? -1},"))}总的剩余步数：{moves.Sum()}";
    }
}

/// <summary>The measured levels, whose remaining moves are added up, and the rules for that sum. Levels are numbered from 1.</summary>
public sealed record PolicyRange(int BeginLevel, int EndLevel, PolicyEntry[] Entries)
{
    /// <summary>Returns the change of the number of moves for a level. Only the first entry whose limit is above the sum is used.</summary>
    public int ChangeFor(int movesLeft, int level)
    {
        var entry = Entries.FirstOrDefault(entry => entry.MovesLeft > movesLeft);
        if (entry is not { Enabled: true } || level < entry.BeginLevel || level > entry.EndLevel) return 0;
        var lastDigit = (level % 10).ToString(CultureInfo.InvariantCulture);
        return entry.Changes.FirstOrDefault(change => change.LastDigits.Contains(lastDigit)).Moves;
    }
}

/// <summary>Rule for players with fewer remaining moves than <paramref name="MovesLeft"/>, for a range of later levels.</summary>
public sealed record PolicyEntry(int MovesLeft, bool Enabled, int BeginLevel, int EndLevel, PolicyLevelMoves[] Changes)
{
    public static PolicyEntry Read(GlboalConfigData entry) => new(
        entry["last_moves"].AsInt(), entry["enable"].AsBool(), entry["begin_lv"].AsInt(), entry["end_lv"].AsInt(),
        [.. entry["add_step"].AsArray().Select(change => new PolicyLevelMoves(change["lev_num"].AsString(), change["step_num"].AsInt()))]);
}

/// <summary>Additional moves (or fewer, if negative) for levels whose number ends in one of these digits.</summary>
public readonly record struct PolicyLevelMoves(string LastDigits, int Moves);
