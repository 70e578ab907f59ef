namespace Cubegrove.Game.App.Look;

/// <summary>A ranking: one row for each place. The player's own row waits at the lower end until the list has come to it, and the list makes room for it.</summary>
public class PlaceList<TRow> : Node where TRow : Node, new()
{
    const float BetweenRows = .05f;

    public readonly UIWarpContent<TRow> Rows = List<TRow>();
    /// <summary>What is added to it lies over the rows.</summary>
    public readonly Node View = new() { Wide = true, Tall = true };
    readonly TRow mSelfElement = new() { Active = false };
    int? own;

    public PlaceList()
    {
        (Wide, Tall) = (true, true);
        Add(new Flow(down: true) { Gap = Rows.Gap, Wide = true, Tall = true }.With(View.With(Rows), mSelfElement));
    }

    /// <param name="own">The player's place; nothing for a ranking without him. He may stand behind all that are listed.</param>
    public void Show(int count, int? own, Action<TRow, int> fill, bool toStart = false)
    {
        this.own = own;
        if (own is { } place) fill(mSelfElement, place);
        Rows.onInitializeItem = fill;
        Rows.RefreshList(count, toStart);
    }

    /// <summary>One row after the other, and the player's own one last, from below.</summary>
    public void SlideIn()
    {
        RunningGame.Current.Screen.Layout();                 // only then there are rows
        var delay = 0f;
        foreach (var row in Rows.Children) GameUtils.SlideIn(row, new(1000, 0), delay += BetweenRows);
        GameUtils.SlideIn(mSelfElement, new(0, -500), delay + .3f);
    }

    /// <summary>The row is in the list, too: whoever sees it there needs no second one.</summary>
    protected override void OnLateUpdate() => mSelfElement.Active = own is { } place && Rows.EndOf(place) > Rows.Offset + Box.Height + 1;
}
