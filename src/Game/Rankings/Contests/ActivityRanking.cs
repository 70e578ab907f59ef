using System.Text;
using Cubegrove.Game.Backend;
using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Rankings;

/// <summary>
/// Who has collected how much in an activity that knows no groups. The older service tells it once for each visit to the map, and two files keep it.
/// </summary>
/// <param name="name">Is in the names of what is saved.</param>
public abstract class ActivityRanking(string name, ActivityRankType type) : IRanksActivity, IPreparesForMap
{
    readonly string rankingFile = $"zvq_RankingFileName_{name}", ownFile = $"zvq_AinRankingFileName_{name}";
    readonly DataFolder files = RunningGame.Provided<DataFolder>();
    readonly Saved<DateTime> receiveDataTime = new($"zvq_KeyReceiveDataTime_{name}");
    List<RankingEntryRecord> entries = [];
    bool mayAsk;

    /// <summary>The best one first.</summary>
    public IReadOnlyList<RankingEntryRecord> Entries => entries;
    public RankingEntryRecord? OwnEntry { get; private set; }
    /// <summary>Counts from 0. Nothing, as long as there is no ranking.</summary>
    public int? MyRank => entries.Count > 0 ? OwnEntry?.place : null;
    /// <summary>The service was asked and hasn't answered.</summary>
    public bool IsAwaited { get; private set; }
    public event Action? Changed;

    ActivityRankType IRanksActivity.Type => type;

    // ---- what each of them says

    /// <summary>The contests that share this ranking. Only one of them runs at a time.</summary>
    protected abstract IEnumerable<ContestManager> Contests { get; }

    public bool IsInUse => Contests.Any(static contest => contest.IsValid);
    protected int OwnProgress => Contests.FirstOrDefault(static contest => contest.IsValid)?.Progress ?? 0;

    /// <param name="hours">Between the last two answers; nothing at the first one, and below 0 if there is none, but the player has more.</param>
    protected virtual void SetShownScores(IReadOnlyList<RankingEntryRecord> entries, int? hours)
    {
        foreach (var entry in entries) entry.shownScore = entry.score;
    }

    // ---- the service

    void IPreparesForMap.PrepareForMap()
    {
        (mayAsk, IsAwaited) = (true, false);
        if (OwnProgress > 0) RequestRanking();
    }

    public void RequestRanking()
    {
        if (!mayAsk) return;
        (mayAsk, IsAwaited) = (false, VantrelHelper.Instance.HasServers);
        CloudData.Instance.PullActivityRank(ProgressManager.Instance.currentLevelIndex, type);
    }

    /// <param name="level">The one that was just played.</param>
    public void Upload(int progress, int level) => CloudData.Instance.UploadActivityProgress(progress, level, type);

    /// <summary>A late answer speaks of a contest that is over.</summary>
    public void MergeServerRanking(List<ActivityRankField> players, int ownPlace)
    {
        if (!IsInUse) return;
        var told = players.DistinctBy(static player => player.fbid).ToDictionary(static player => player.fbid);
        entries.RemoveAll(entry => !told.ContainsKey(entry.userId));
        foreach (var entry in entries)
            if (told.Remove(entry.userId, out var player)) entry.score = player.score;
        entries.AddRange(told.Values.Select(RankingEntryRecord.New));
        UpdateOwnEntry(ownPlace);

        SetShownScores(entries, receiveDataTime == default(DateTime) ? null : Math.Max(0, (int)(Clock.Now - receiveDataTime).TotalHours));
        Sort();
        receiveDataTime.Value = Clock.Now;
        Save();
        IsAwaited = false;
        Changed?.Invoke();
    }

    void UpdateOwnEntry(int place)
    {
        OwnEntry ??= new();
        OwnEntry.place = place;
        var (id, socialName) = ("", "");
        if (NativeSdkBridge.HasLoginFacebook()) NativeSdkBridge.GetFacebookInfo(ref id, ref socialName);
        if (id != "") (OwnEntry.userId, OwnEntry.name, OwnEntry.avatar, OwnEntry.displayName) = (id, socialName, "", "");
        else
        {
            var me = LocalizationManager.Instance.GetText("Me")?.text ?? "";
            (OwnEntry.userId, OwnEntry.name, OwnEntry.displayName) = (NativeSdkBridge.GetUserUniqueId(), me, me);
            OwnEntry.avatar = RankingEntryRecord.AvatarOf(UserPortraitManager.Instance.PortraitId);
        }
        PlaceOwnEntry();
    }

    /// <summary>Once, also when a log-in has given the player an id that was listed already.</summary>
    void PlaceOwnEntry()
    {
        if (OwnEntry == null) return;
        var at = entries.FindIndex(entry => entry.userId == OwnEntry.userId);
        entries.RemoveAll(entry => entry == OwnEntry || entry.userId == OwnEntry.userId);
        entries.Insert(at < 0 ? entries.Count : Math.Min(at, entries.Count), OwnEntry);
        OwnEntry.score = OwnEntry.shownScore = OwnProgress;
    }

    /// <summary>The player has collected more.</summary>
    public void Refresh()
    {
        PlaceOwnEntry();
        SetShownScores(entries, hours: -1);
        Sort();
        Changed?.Invoke();
    }

    /// <summary>Who has as much as another stays behind him, in the order in which they came.</summary>
    void Sort()
    {
        entries = [.. entries.OrderByDescending(static entry => entry.shownScore)];
        for (var i = 0; i < entries.Count; i++) entries[i].place = i;
    }

    // ---- the files

    public void Load()
    {
        if (Open(rankingFile) is { } ranking && ranking.ReadInt(out var count))
            for (entries = []; count > 0 && ranking.ReadString(out var id); count--)        // a damaged one may promise any number
                entries.Add(new() { userId = id, name = Text(ranking), score = Number(ranking), avatar = Text(ranking), displayName = Text(ranking), shownScore = Number(ranking) });
        if (Open(ownFile) is { } own)
        {
            OwnEntry = new() { userId = Text(own), name = Text(own), score = Number(own), place = Number(own) };
            OwnEntry = entries.Find(entry => entry.userId == OwnEntry.userId) ?? OwnEntry;
        }
        PlaceOwnEntry();
        Sort();

        ByteBuffer? Open(string file)
        {
            if (files.Read(file) is not { } bytes) return null;
            var buffer = new ByteBuffer(Log.Error);
            buffer.InitRead(bytes);
            return buffer;
        }

        static string Text(ByteBuffer buffer) => buffer.ReadString(out var text) ? text : "";
        static int Number(ByteBuffer buffer) => buffer.ReadInt(out var number) ? number : 0;
    }

    void Save()
    {
        Write(rankingFile, entries, static (buffer, entries) =>
        {
            buffer.WriteInt(entries.Count);
            foreach (var entry in entries)
            {
                buffer.WriteString(entry.userId);
                buffer.WriteString(entry.name);
                buffer.WriteInt(entry.score);
                buffer.WriteString(entry.avatar);
                buffer.WriteString(entry.displayName);
                buffer.WriteInt(entry.shownScore);
            }
        });
        Write(ownFile, [OwnEntry!], static (buffer, own) =>
        {
            buffer.WriteString(own[0].userId);
            buffer.WriteString(own[0].name);
            buffer.WriteInt(own[0].score);
            buffer.WriteInt(own[0].place);
        });
    }

    /// <summary>If that fails, the old file stays.</summary>
    void Write(string file, List<RankingEntryRecord> entries, Action<ByteBuffer, List<RankingEntryRecord>> write)
    {
        const int numbers = 32;
        var buffer = new ByteBuffer();
        buffer.InitWrite(numbers + entries.Sum(static entry => numbers + Encoding.UTF8.GetByteCount(entry.userId + entry.name + entry.avatar + entry.displayName)));
        try
        {
            write(buffer, entries);
            files.Replace(file, buffer.ToArray(), isPrecious: false);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or ArgumentException) { Log.Error($"{file}: {error.Message}"); }
    }

    /// <summary>A contest is over, or begins. The service will rank the player among others.</summary>
    public void ClearData()
    {
        CloudData.Instance.ClearActivityRank(type);
        files.Delete(rankingFile);
        files.Delete(ownFile);
        (entries, OwnEntry, receiveDataTime.Value) = ([], null, default);
    }
}
