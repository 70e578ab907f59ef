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

/// <summary>Lists all puzzles: the available ones in the state in which the player left them, and placeholders for future ones.</summary>
public sealed partial class PuzzleListWindow : WindowBase
{
    static IReadOnlyList<PuzzlePieceStore> Puzzles => PuzzleActivityManager.Instance.Puzzles;

    protected override void OnCreated() => mWarpContent.onInitializeItem = static (row, place) => row.Show(Puzzles[place]);
    protected override void OnShown() => Refill();

    /// <summary>Updates the list. Also called when the player returns from a puzzle, which may look different now.</summary>
    public void Refill() => mWarpContent.RefreshList(Puzzles.Count);
}
