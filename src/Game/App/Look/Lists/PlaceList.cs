namespace Cubegrove.Game.App.Look;

/// <summary>
/// Ranking with a row for each place. Until the player has scrolled down to their own row, a copy of it is shown below the list.
/// </summary>
public class PlaceList<TRow> : Node where TRow : Node, new()
{
    const float BetweenRows = .05f;

    public readonly UIWarpContent<TRow> Rows = List<TRow>();
    /// <summary>Container of the rows. Further parts can be added to it, in front of the rows.</summary>
    public readonly Node View = new() { Wide = true, Tall = true };
    readonly TRow mSelfElement = new() { Active = false };
    int? own;

    public PlaceList()
    {
        (Wide, Tall) = (true, true);
        Add(new Flow(down: true) { Gap = Rows.Gap, Wide = true, Tall = true }.With(View.With(Rows), mSelfElement));
    }

    /// <param name="own">
    /// The player's place, counted from 0; null if the player is not in the ranking. It can be behind the last row of the list.
    /// </param>
    public void Show(int count, int? own, Action<TRow, int> fill, bool toStart = false)
    {
        this.own = own;
        if (own is { } place) fill(mSelfElement, place);
        Rows.onInitializeItem = fill;
        Rows.RefreshList(count, toStart);
    }

    /// <summary>Lets the rows slide in one after the other, and finally the player's own row from below.</summary>
    public void SlideIn()
    {
        RunningGame.Current.Screen.Layout();                 // creates the rows
        var delay = 0f;
        foreach (var row in Rows.Children) GameUtils.SlideIn(row, new(1000, 0), delay += BetweenRows);
        GameUtils.SlideIn(mSelfElement, new(0, -500), delay + .3f);
    }

    /// <summary>Shows the copy while the player's row lies below the visible part of the list.</summary>
    protected override void OnLateUpdate() =>
        mSelfElement.Active = own is { } place && Rows.EndOf(place) > Rows.Offset + Box.Height + 1;
}
