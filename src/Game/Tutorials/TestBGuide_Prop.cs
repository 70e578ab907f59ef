using Cubegrove.Game.Board;
namespace Cubegrove.Game.Tutorials;

/// <summary>The player has made a first special piece, and fires it.</summary>
public sealed class TestBGuide_Prop : GuideWindow
{
    static readonly (EItemType Special, string Says)[] Specials =
        [(EItemType.rocket, "guide_2_1"), (EItemType.bomb, "guide_3_1"), (EItemType.colorBall, "guide_4_1")];

    protected override IEnumerator<Wait> Script()
    {
        yield return Wait.Seconds(.8f);                      // until it has come out of its cubes
        foreach (var (special, says) in Specials)
        {
            if (Find(special).Length == 0) continue;
            yield return Try(says, () => Find(special));
            yield break;
        }
    }

    /// <summary>All that are free, whoever made them.</summary>
    internal static GridPoint[] Find(EItemType special) =>
        [.. Board?.FindPiecesOfType(special, includeMoving: true, includeCovered: false, includeChained: false).Select(static piece => piece.Place) ?? []];
}
