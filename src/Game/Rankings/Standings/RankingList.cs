namespace Cubegrove.Game.Rankings;

/// <summary>List of the players of a ranking.</summary>
public sealed class RankingList(Action<RankingElement, Ranked> fill)
    : RankingList<RankingElement, Ranked>(fill, static player => player.IsMe);

/// <summary>List of a ranking that comes from a server. Shows a loading sign until the ranking arrives.</summary>
public class RankingList<TRow, T> : PlaceList<TRow> where TRow : Node, new()
{
    readonly Action<TRow, T> fill;
    readonly Func<T, bool> isOwn;
    readonly Picture mLoading = Loading();
    bool isNew = true;

    /// <param name="isOwn">Returns true for the player's own entry.</param>
    public RankingList(Action<TRow, T> fill, Func<T, bool> isOwn)
    {
        (this.fill, this.isOwn) = (fill, isOwn);
        Add(mLoading);
    }

    /// <summary>Largest number of places in the list.</summary>
    public int Most { get; init; } = 50;
    /// <summary>True while an answer of the server may still arrive.</summary>
    public bool IsWaiting { get; set; } = true;

    /// <summary>If true, the first rows slide in from the side.</summary>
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
