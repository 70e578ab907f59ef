using System.Text;
using Cubegrove.Game.Backend;
using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Rankings;

/// <summary>
/// Ranking of an activity that isn't played in groups. The game requests it from the older service at each visit to the map, and
/// keeps it in two files.
/// </summary>
/// <param name="name">Part of the names of the saved values and files.</param>
public abstract class ActivityRanking(string name, ActivityRankType type) : IActivityRankingReceiver, IMapPreparation
{
    readonly string rankingFile = $"zvq_RankingFileName_{name}", ownFile = $"zvq_AinRankingFileName_{name}";
    readonly DataFolder files = RunningGame.Provided<DataFolder>();
    readonly Saved<DateTime> receiveDataTime = new($"zvq_KeyReceiveDataTime_{name}");
    List<RankingEntryRecord> entries = [];
    /// <summary>True until the ranking has been requested during this visit to the map.</summary>
    bool canRequest;

    /// <summary>Ordered by shown score, highest first.</summary>
    public IReadOnlyList<RankingEntryRecord> Entries => entries;
    public RankingEntryRecord? OwnEntry { get; private set; }
    /// <summary>Zero-based rank of the player; null while there is no ranking.</summary>
    public int? MyRank => entries.Count > 0 ? OwnEntry?.place : null;
    /// <summary>True while the service's answer is awaited.</summary>
    public bool IsAwaited { get; private set; }
    public event Action? Changed;

    ActivityRankType IActivityRankingReceiver.Type => type;

    // ---- defined by each ranking

    /// <summary>The contests that share this ranking. Only one of them runs at a time.</summary>
    protected abstract IEnumerable<ContestManager> Contests { get; }

    public bool IsInUse => Contests.Any(static contest => contest.IsValid);
    protected int OwnProgress => Contests.FirstOrDefault(static contest => contest.IsValid)?.Progress ?? 0;

    /// <summary>Sets the scores that players see, which may lag behind the real ones.</summary>
    /// <param name="hours">
    /// Hours between the last two answers of the service. Null for the first answer, and negative if only the player's own score
    /// has changed.
    /// </param>
    protected virtual void SetShownScores(IReadOnlyList<RankingEntryRecord> entries, int? hours)
    {
        foreach (var entry in entries) entry.shownScore = entry.score;
    }

    // ---- the service

    void IMapPreparation.PrepareForMap()
    {
        (canRequest, IsAwaited) = (true, false);
        if (OwnProgress > 0) RequestRanking();
    }

    public void RequestRanking()
    {
        if (!canRequest) return;
        (canRequest, IsAwaited) = (false, VantrelHelper.Instance.HasServers);
        CloudData.Instance.PullActivityRank(ProgressManager.Instance.currentLevelIndex, type, () => IsAwaited = false);
    }

    /// <param name="level">Zero-based index of the level that was just played.</param>
    public void Upload(int progress, int level) => CloudData.Instance.UploadActivityProgress(progress, level, type);

    /// <summary>Merges the service's answer. An answer that arrives after the end of the contest is ignored.</summary>
    public void MergeServerRanking(List<ActivityRankField> players, int ownPlace)
    {
        if (!IsInUse) return;
        var received = players.DistinctBy(static player => player.fbid).ToDictionary(static player => player.fbid);
        entries.RemoveAll(entry => !received.ContainsKey(entry.userId));
        foreach (var entry in entries)
            if (received.Remove(entry.userId, out var player)) entry.score = player.score;
        entries.AddRange(received.Values.Select(RankingEntryRecord.New));
        UpdateOwnEntry(ownPlace);

        int? hours = receiveDataTime == default(DateTime) ? null : Math.Max(0, (int)(Clock.Now - receiveDataTime).TotalHours);
        SetShownScores(entries, hours);
        Sort();
        receiveDataTime.Value = Clock.Now;
        Save();
        Changed?.Invoke();
    }

    void UpdateOwnEntry(int place)
    {
        OwnEntry ??= new();
        OwnEntry.place = place;
        var (id, socialName) = NativeSdkBridge.HasLoginFacebook() ? NativeSdkBridge.FacebookAccount : ("", "");
        if (id != "") (OwnEntry.userId, OwnEntry.name, OwnEntry.avatar, OwnEntry.displayName) = (id, socialName, "", "");
        else
        {
            var me = LocalizationManager.Instance.GetText("Me")?.text ?? "";
            (OwnEntry.userId, OwnEntry.name, OwnEntry.displayName) = (NativeSdkBridge.GetUserUniqueId(), me, me);
            OwnEntry.avatar = RankingEntryRecord.AvatarOf(UserPortraitManager.Instance.PortraitId);
        }
        PlaceOwnEntry();
    }

    /// <summary>
    /// Makes sure that the player is listed exactly once, even if a log-in has given the player an id that was listed already.
    /// </summary>
    void PlaceOwnEntry()
    {
        if (OwnEntry == null) return;
        var at = entries.FindIndex(entry => entry.userId == OwnEntry.userId);
        entries.RemoveAll(entry => entry == OwnEntry || entry.userId == OwnEntry.userId);
        entries.Insert(at < 0 ? entries.Count : Math.Min(at, entries.Count), OwnEntry);
        OwnEntry.score = OwnEntry.shownScore = OwnProgress;
    }

    /// <summary>Updates the ranking when the player's own score has changed.</summary>
    public void Refresh()
    {
        PlaceOwnEntry();
        SetShownScores(entries, hours: -1);
        Sort();
        Changed?.Invoke();
    }

    /// <summary>Sorts the entries by shown score. Entries with equal scores keep their order.</summary>
    void Sort()
    {
        entries = [.. entries.OrderByDescending(static entry => entry.shownScore)];
        for (var i = 0; i < entries.Count; i++) entries[i].place = i;
    }

    // ---- the files

    public void Load()
    {
        if (Open(rankingFile) is { } ranking && ranking.ReadInt(out var count)) entries = ReadEntries(ranking, count);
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

        static List<RankingEntryRecord> ReadEntries(ByteBuffer buffer, int count)
        {
            List<RankingEntryRecord> entries = [];
            for (; count > 0 && buffer.ReadString(out var id); count--)                     // the count may be too high in a damaged file
                entries.Add(new()
                {
                    userId = id,
                    name = Text(buffer),
                    score = Number(buffer),
                    avatar = Text(buffer),
                    displayName = Text(buffer),
                    shownScore = Number(buffer),
                });
            return entries;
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

    /// <summary>Writes one of the two files. If that fails, the old file remains.</summary>
    void Write(string file, List<RankingEntryRecord> entries, Action<ByteBuffer, List<RankingEntryRecord>> write)
    {
        const int sizeOfNumbers = 32;                          // bytes that are enough for all numbers of an entry
        var buffer = new ByteBuffer();
        buffer.InitWrite(sizeOfNumbers + entries.Sum(SizeOf));
        try
        {
            write(buffer, entries);
            files.Replace(file, buffer.ToArray(), flushToDisk: false);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or ArgumentException)
        {
            Log.Error($"{file}: {error.Message}");
        }

        static int SizeOf(RankingEntryRecord entry) =>
            sizeOfNumbers + Encoding.UTF8.GetByteCount(entry.userId + entry.name + entry.avatar + entry.displayName);
    }

    /// <summary>
    /// Deletes the saved ranking. The player's next score is ranked in another group. Called when a contest begins or ends.
    /// </summary>
    public void ClearData()
    {
        CloudData.Instance.ClearActivityRank(type);
        files.Delete(rankingFile);
        files.Delete(ownFile);
        (entries, OwnEntry, receiveDataTime.Value) = ([], null, default);
    }
}
