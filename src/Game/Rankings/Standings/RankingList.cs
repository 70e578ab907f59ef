namespace Cubegrove.Game.Rankings;

/// <summary>Players by their places.</summary>
public sealed class RankingList(Action<RankingElement, Ranked> fill) : RankingList<RankingElement, Ranked>(fill, static player => player.IsMe);

/// <summary>A ranking that a server tells. It waits as long as there is nobody.</summary>
public class RankingList<TRow, T> : PlaceList<TRow> where TRow : Node, new()
{
    readonly Action<TRow, T> fill;
    readonly Func<T, bool> isOwn;
    readonly Picture mLoading = Loading();
    bool isNew = true;

    /// <param name="isOwn">Whether it is the player's own row.</param>
    public RankingList(Action<TRow, T> fill, Func<T, bool> isOwn)
    {
        (this.fill, this.isOwn) = (fill, isOwn);
        Add(mLoading);
    }

    /// <summary>So many places are listed at most.</summary>
    public int Most { get; init; } = 50;
    /// <summary>There may be an answer still.</summary>
    public bool IsWaiting { get; set; } = true;

    /// <summary>The first rows come in from the side.</summary>
    public bool SlidesIn { get; set; } = true;

    public void Show(IReadOnlyList<T> entries)
    {
        var areFirst = isNew && entries.Count > 0;
        isNew = entries.Count == 0;
        mLoading.Active = isNew && IsWaiting;
        int? own = entries.Index().Where(entry => isOwn(entry.Item)).Select(static entry => (int?)entry.Index).FirstOrDefault();
        Show(Math.Min(entries.Count, Most), own, (row, place) => fill(row, entries[place]), toStart: areFirst);
        if (areFirst && SlidesIn) SlideIn();
    }

    protected override void OnHidden() => isNew = true;
}
