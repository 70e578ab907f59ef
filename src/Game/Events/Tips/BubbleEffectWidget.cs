using System.Numerics;
namespace Cubegrove.Game.Events;

/// <summary>Decoration for windows: rising bubbles, which start in small groups.</summary>
/// <param name="count">Number of bubbles. A bubble that has left the window at the top is used again.</param>
public sealed class BubbleEffectWidget(int count) : Space(1 / Engine.Pictures.PictureTable.PixelsPerUnit)
{
    const float Top = 640, Bottom = -640, Speed = 200;
    /// <summary>Distance above the top at which bubbles stop until they are used again.</summary>
    const float Parked = 300;

    protected override void OnCreated()
    {
        for (var i = 0; i < count; i++) Add(new Sprite("board/bubble") { Position = new(0, Top + Parked) });
    }

    protected override void OnShown() => Run(Recycle());

    protected override void OnUpdate()
    {
        foreach (var bubble in Children)
            if (bubble.Position.Y < Top + Parked) bubble.Position.Y += Speed * Clock.Passed;
    }

    IEnumerator<Wait> Recycle()
    {
        while (true)
        {
            var x = Dice.Looks.Between(-360, 360);
            for (var missing = 2 + Dice.Looks.Below(8); missing > 0; missing--)
            {
                if (FindRisenBubble() is not { } bubble) break;
                bubble.Position = new Vector2(x + Dice.Looks.Between(-10, 10), Bottom + Dice.Looks.Between(-200, -20));
                bubble.Scale = new(Dice.Looks.Between(.1f, .3f));
            }
            yield return Wait.Seconds(Dice.Looks.Between(1, 3));
        }
    }

    Node? FindRisenBubble()
    {
        foreach (var bubble in Children)
            if (bubble.Position.Y > Top) return bubble;
        return null;
    }
}
