namespace Cubegrove.Game.App.Look;

/// <summary>Ranking with one row for each place. The player's own row is shown below the list until the list is scrolled to it.</summary>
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

    /// <param name="own">Zero-based place of the player, which may be beyond the listed rows. Null without the player.</param>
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

    /// <summary>Hides the separate row while the player's row in the list is visible.</summary>
    protected override void OnLateUpdate() =>
        mSelfElement.Active = own is { } place && Rows.EndOf(place) > Rows.Offset + Box.Height + 1;
}
