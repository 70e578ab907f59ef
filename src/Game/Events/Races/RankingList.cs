namespace Cubegrove.Game.Events;

/// <summary>Players by their places. It waits as long as there is nobody.</summary>
public sealed class RankingList : PlaceList<RankingElement>
{
    const int Most = 50;

    readonly Action<RankingElement, Ranked> fill;
    readonly Picture mLoading = Loading();

    public RankingList(Action<RankingElement, Ranked> fill)
    {
        this.fill = fill;
        Add(mLoading);
    }

    /// <summary>The first ones come in from the side.</summary>
    public void Show(IReadOnlyList<Ranked> players)
    {
        var areFirst = mLoading.Active && players.Count > 0;
        mLoading.Active = players.Count == 0;
        Show(Math.Min(players.Count, Most), players.FirstOrDefault(static player => player.IsMe)?.Place, (row, place) => fill(row, players[place]), toStart: areFirst);
        if (areFirst) SlideIn();
    }

    protected override void OnHidden() => mLoading.Active = true;
}
