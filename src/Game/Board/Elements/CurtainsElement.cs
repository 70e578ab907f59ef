using System.Numerics;
namespace Cubegrove.Game.Board;

/// <summary>Curtains over some cells, with the goals that open them. A plain cloth yet.</summary>
public sealed class CurtainsElement : Node
{
    public void Bind(SubGoalGroupRecord record) => Add(new Sprite("ui/blank")
    {
        Tint = 0xb02a3a,
        Size = new(record.width * GamePlay.Scale_X, record.height * GamePlay.Scale_Y),
        Position = new(record.width * GamePlay.Scale_X / 2, record.height * GamePlay.Scale_Y / 2),
        Order = 2,
    });

    /// <summary>The goals have changed.</summary>
    public void LayoutTargets() { }

    public void Open() => Destroy();

    public Vector2 GetTargetScreenPosition(int goal) => OnStage;
}
