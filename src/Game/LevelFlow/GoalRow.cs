using Cubegrove.Game.Board;
namespace Cubegrove.Game.LevelFlow;

/// <summary>Row with the goals of a level.</summary>
public sealed class GoalRow : Flow
{
    public GoalRow() : base(down: false) => this.Gap(Large);

    /// <summary>Shows how many pieces each goal requires.</summary>
    public void Show(IEnumerable<LevelTarget> goals) => Fill(goals, static goal => Goal(goal, $"{goal.required}"));

    /// <summary>Shows how many pieces each goal still needs, or a tick if the goal is reached.</summary>
    public void ShowMissing(IEnumerable<LevelTarget> goals) => Fill(goals, static goal =>
        goal.collected < goal.required
            ? Goal(goal, $"{goal.required - goal.collected}")
            : Goal(goal, "").With(Picture("ui/check", Normal).At(BottomRight)));

    void Fill(IEnumerable<LevelTarget> goals, Func<LevelTarget, Node> show)
    {
        Clear();
        Add([.. goals.Select(show)]);
    }

    static Item Goal(LevelTarget goal, string count) => Item(GameUtils.GetTargetSpriteName(goal.itemType, goal.color), count, Large);
}
