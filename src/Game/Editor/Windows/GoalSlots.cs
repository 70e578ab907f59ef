using Cubegrove.Game.Board;
namespace Cubegrove.Game.Editor;

/// <summary>Shows the goals of a level or of its curtains. A tap on a goal changes its type; an input field sets the number.</summary>
public sealed class GoalSlots : Node
{
    readonly Slot[] slots = [.. Enumerable.Range(0, EditorLevelInfo.GoalSlots).Select(static index => new Slot(index))];

    public GoalSlots()
    {
        Wide = true;
        Add(Grid(slots.Length, slots));
    }

    public void Show(List<GoalCountRecord> goals)
    {
        foreach (var slot in slots) slot.Show(goals);
    }

    sealed class Slot : Node
    {
        readonly int index;
        readonly Button mBG = new("ui/slot-blue") { Width = 60, Height = 60 };
        readonly Picture mIcon = new("ui/blank") { Width = 44 };
        readonly NumberField mInputField_Num = new("ui/blank", "", tip: "关卡目标数量：");
        List<GoalCountRecord> goals = [];

        public Slot(int index)
        {
            (this.index, Wide) = (index, true);
            Add(Column(mBG.With(mIcon), mInputField_Num).Gap(Small).Wide());
            mBG.OnTap(() => PanelHelper.ShowPanel<EditorTargetWindow>(window => window.SetTarget(goals, index, () => Show(goals))));
            mInputField_Num.Edited += count => goals[index].count = count;
        }

        public void Show(List<GoalCountRecord> goals)
        {
            this.goals = goals;
            var goal = goals[index];
            mIcon.Active = goal.itemType != EItemType.none;
            if (mIcon.Active) mIcon.Image = GameUtils.GetTargetSpriteName(goal.itemType, goal.color);
            mInputField_Num.Value = goal.count;
        }
    }
}
