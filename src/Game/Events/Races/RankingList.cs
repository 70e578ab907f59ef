namespace Cubegrove.Game.Events;

/// <summary>Players by their places. The player's own row waits at the lower end until the list has come to it.</summary>
public sealed class RankingList : Node
{
    const int Most = 50;
    const float BetweenRows = .05f;
    /// <summary>So far the rows of a list can be seen beyond its end.</summary>
    const float Rim = 6;

    readonly Action<RankingElement, Ranked> fill;
    readonly UIWarpContent<RankingElement> mScrollRect = List<RankingElement>();
    readonly RankingElement mAinElement = new() { Active = false, Pad = new(0, 0, 0, -Rim) };
    readonly Picture mLoading = Loading();
    Ranked? own;

    public RankingList(Action<RankingElement, Ranked> fill)
    {
        (this.fill, Wide, Tall) = (fill, true, true);
        Add(mScrollRect, mAinElement.In(Bottom), mLoading);
    }

    /// <summary>Waits as long as there is nobody. The first ones come in from the side.</summary>
    public void Show(IReadOnlyList<Ranked> players)
    {
        var areFirst = mLoading.Active && players.Count > 0;
        mLoading.Active = players.Count == 0;
        own = players.FirstOrDefault(static player => player.IsMe);
        mAinElement.Active = own != null;
        if (own != null) fill(mAinElement, own);
        mScrollRect.onInitializeItem = (row, place) => fill(row, players[place]);
        mScrollRect.RefreshList(Math.Min(players.Count, Most), toStart: areFirst);
        if (areFirst) SlideIn();
    }

    protected override void OnHidden() => mLoading.Active = true;

    /// <summary>One row after the other, and the player's own one last, from below.</summary>
    void SlideIn()
    {
        RunningGame.Current.Screen.Layout();                 // only then there are rows
        var delay = 0f;
        foreach (var row in mScrollRect.Children) GameUtils.SlideIn(row, new(1000, 0), delay += BetweenRows);
        GameUtils.SlideIn(mAinElement, new(0, -500), delay + .3f);
    }

    /// <summary>The row is in the list, too: whoever sees it there needs no second one.</summary>
    protected override void OnUpdate()
    {
        var height = mAinElement.Box.Height + Rim;
        if (own != null) mAinElement.Seen = own.Place * (height + mScrollRect.Gap) > mScrollRect.Offset + mScrollRect.Box.Height - height;
    }
}
