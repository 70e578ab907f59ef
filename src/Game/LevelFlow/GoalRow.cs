using Cubegrove.Game.Board;
namespace Cubegrove.Game.LevelFlow;

/// <summary>The goals of a level beside each other.</summary>
public sealed class GoalRow : Flow
{
    public GoalRow() : base(down: false) => this.Gap(Large);

    /// <summary>Shows what the level asks for.</summary>
    public void Show(IEnumerable<LevelTarget> goals) => Fill(goals, static goal => Goal(goal, $"{goal.required}"));

    /// <summary>Shows what is missing, and a tick for what is done.</summary>
    public void ShowMissing(IEnumerable<LevelTarget> goals) => Fill(goals, static goal =>
        goal.collected < goal.required ? Goal(goal, $"{goal.required - goal.collected}") : Goal(goal, "").With(Picture("ui/check", Normal).At(BottomRight)));

    void Fill(IEnumerable<LevelTarget> goals, Func<LevelTarget, Node> show)
    {
        Clear();
        Add([.. goals.Select(show)]);
    }

    static Item Goal(LevelTarget goal, string count) => Item(GameUtils.GetTargetSpriteName(goal.itemType, goal.color), count, Large);
}
