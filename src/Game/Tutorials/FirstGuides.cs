using Cubegrove.Game.Board;
namespace Cubegrove.Game.Tutorials;

// Guides that suggest the first move of a level. No level uses them at present.

/// <summary>Explains the goals of a level.</summary>
public sealed class Guide_1_Window() : CollectGuide("guide_1", column: 51);
/// <summary>Explains the obstacles that have to be cleared.</summary>
public sealed class TestBGuide_Cube() : CollectGuide("guide_Balloon_2");

public sealed class Guide_2_Window() : SpecialGuide("guide_2", EItemType.rocket, "guide_2_1");
public sealed class Guide_3_Window() : SpecialGuide("guide_3", EItemType.bomb, "guide_3_1");
public sealed class Guide_4_Window() : SpecialGuide("guide_4", EItemType.colorBall, "guide_4_1");

public sealed class Guide_5_Window() : FirstMoveGuide("guide_5");
public sealed class GuideWindow_Balloon() : FirstMoveGuide("guide_Balloon");
public sealed class GuideWindow_Bubble() : FirstMoveGuide("guide_Bubble");

public sealed class GuideWindow_Bear : GuideWindow
{
    protected override IEnumerator<Wait> Script()
    {
        yield return Explain("guide_Bear", static () => GamePlay.mGameStatus.guidePositions);
    }
}

/// <summary>Guide that highlights a group of cells and waits until the player taps it.</summary>
/// <param name="column">Column of the cell at which the hand points.</param>
public abstract class FirstMoveGuide(string says, int column = 50) : GuideWindow
{
    protected override IEnumerator<Wait> Script()
    {
        yield return AskToTap(says, () => GamePlay.mGameStatus.guidePositions.OrderBy(cell => cell.x != column));
    }
}

/// <summary>Guide that also explains the goals, after the first move.</summary>
public abstract class CollectGuide(string says, int column = 50) : FirstMoveGuide(says, column)
{
    protected override IEnumerator<Wait> Script()
    {
        yield return Wait.For(base.Script());
        yield return ShowResult();
        yield return Explain("guide_1_1", part: Display?.GoalPanel);
    }
}

/// <summary>Guide in which the first move creates a special piece, and the second move fires it.</summary>
public abstract class SpecialGuide(string says, EItemType special, string then) : FirstMoveGuide(says)
{
    protected override IEnumerator<Wait> Script()
    {
        yield return Wait.For(base.Script());
        yield return ShowResult();
        yield return AskToTap(then, () => TestBGuide_Prop.Find(special));
    }
}
