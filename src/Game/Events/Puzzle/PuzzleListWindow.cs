namespace Cubegrove.Game.Events;

partial class PuzzleListWindow
{
    readonly UIWarpContent<PuzzleListElement> mWarpContent = List<PuzzleListElement>(perLine: 2);

    public PuzzleListWindow() : base("PuzzleListWindowTitle")
    {
        mWarpContent.Gap = 14;
        FillScene("puzzle/table", null, Toast(Label(Violet, "PuzzleListWindowDesc")), mWarpContent);
    }
}

/// <summary>All puzzles: those that have begun, as far as they are put together, and those that will come.</summary>
public sealed partial class PuzzleListWindow : WindowBase
{
    static IReadOnlyList<PuzzlePieceStore> Puzzles => PuzzleActivityManager.Instance.Puzzles;

    protected override void OnCreated() => mWarpContent.onInitializeItem = static (row, place) => row.Show(Puzzles[place]);
    protected override void OnShown() => Refill();

    /// <summary>The player comes back to it, and has gone on with one of them.</summary>
    public void Refill() => mWarpContent.RefreshList(Puzzles.Count);
}
