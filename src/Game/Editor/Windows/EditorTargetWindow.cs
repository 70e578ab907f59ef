using Cubegrove.Game.Board;
namespace Cubegrove.Game.Editor;

/// <summary>Lets designers choose the type of a goal. The first entry clears the goal.</summary>
public sealed class EditorTargetWindow : ToolWindow
{
    const int Columns = 6;

    /// <summary>All types of goals. An asterisk after the name stands for pieces of any colour.</summary>
    const string Kinds =
        "none cube/yellow cube/red cube/blue cube/green cube/purple cube/orange balloon balloon* ball box box* bear chains cage " +
        "grass grass_generator chainNet bubble metalBox lockObj nanGua jelly smallTower paintedEggshell* smallPig horse candy " +
        "moneyBag cakeBox duck_cage coconut ufo movingPig helicopter magicPotion* virus compass windmill clock penguin bowling " +
        "bowling* gold_box can_group snowman bubbleBox_2_2 colorChange_3_3* soda flower huoJian* dieHanTa* paint_box* pencil " +
        "bread cake bird timeBomb* shelf cementWall gold_element small_panda small_bear_2022 tortoise snail ice_breaker_up " +
        "nuclear_device";

    public static readonly IReadOnlyList<(EItemType Type, EColorType Colour)> Catalogue = [.. Kinds.Split(' ').Select(Read)];

    List<GoalCountRecord> goals = [];
    int slot;
    Action picked = static () => { };

    static (EItemType, EColorType) Read(string kind)
    {
        if (kind.Split('/') is [var name, var colour]) return (PieceNames.ItemType(name), PieceNames.ColorType(colour));
        return (PieceNames.ItemType(kind.TrimEnd('*')), kind[^1] == '*' ? EColorType.autoMax : EColorType.none);
    }

    public EditorTargetWindow() : base("目标")
    {
        Fill(Grid(Columns, [.. Catalogue.Select(Choice)]));

        Node Choice((EItemType Type, EColorType Colour) kind)
        {
            var button = new Button("ui/slot-blue") { Width = 76, Height = 76 };
            button.Add(Picture(GameUtils.GetTargetSpriteName(kind.Type, kind.Colour), Normal));
            button.Clicked += () => Pick(kind.Type, kind.Colour);
            return button;
        }
    }

    /// <param name="picked">Called when the designer has chosen a type.</param>
    public void SetTarget(List<GoalCountRecord> goals, int slot, Action picked) =>
        (this.goals, this.slot, this.picked) = (goals, slot, picked);

    void Pick(EItemType type, EColorType colour)
    {
        PlayClick();
        if (!LevelEditorBoard.SetGoal(goals, slot, type, colour)) SimpleInfoTipWindow.ShowText("游戏目标重复，本次操作无效");
        picked();
        Close();
    }
}
