using Cubegrove.Game.Board;
namespace Cubegrove.Game.Editor;

/// <summary>Sets how often each piece refills the board. Pieces with weight 0 are never used.</summary>
public sealed class EditorDropWindow : ToolWindow
{
    const int Columns = 4;

    readonly NumberField mInputField_Num = new("ui/clock", "热身步数");
    readonly Node mContent = new() { Wide = true };

    static EditorLevelInfo Info => LevelEditorBoard.Instance.Info;

    public EditorDropWindow() : base("掉落")
    {
        Fill(mInputField_Num, Scroll(mContent));
        BuildAs(Form.Page);
    }

    protected override void OnCreated() => mInputField_Num.Edited += static moves => Info.warmUpMoves = moves;

    protected override void OnShown()
    {
        mInputField_Num.Value = Info.warmUpMoves;
        mContent.Clear();
        mContent.Add(Grid(Columns, [.. Info.drops.Select(Row)]));
    }

    static Node Row(DropEntry drop)
    {
        var weight = new NumberField("ui/blank", "", min: 0) { Value = drop.weight };
        weight.Edited += number => drop.weight = number;
        return Plate(Cream, Column(PictureOf(drop, 64), weight).Wide());
    }

    public static Node PictureOf(DropEntry drop, float side) =>
        new CardPicture(new() { itemType = drop.itemType, color = drop.color, layers = drop.layers }, side);

    protected override void OnHidden() => LevelEditorWindow.Instance?.RefreshFields();
}
