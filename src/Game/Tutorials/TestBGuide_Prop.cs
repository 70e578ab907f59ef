using Cubegrove.Game.Board;
namespace Cubegrove.Game.Tutorials;

/// <summary>Guide for the player's first special piece: a tap fires it.</summary>
public sealed class TestBGuide_Prop : GuideWindow
{
    static readonly (EItemType Special, string Says)[] Specials =
        [(EItemType.rocket, "guide_2_1"), (EItemType.bomb, "guide_3_1"), (EItemType.colorBall, "guide_4_1")];

    protected override IEnumerator<Wait> Script()
    {
        yield return Wait.Seconds(.8f);                      // until the animation that creates the piece is over
        foreach (var (special, says) in Specials)
        {
            if (Find(special).Length == 0) continue;
            yield return AskToTap(says, () => Find(special));
            yield break;
        }
    }

    /// <summary>Returns the cells of all special pieces of a kind that can be tapped.</summary>
    internal static GridPoint[] Find(EItemType special)
    {
        var pieces = Board?.FindPiecesOfType(special, includeMoving: true, includeCovered: false, includeChained: false);
        return [.. pieces?.Select(static piece => piece.Place) ?? []];
    }
}
