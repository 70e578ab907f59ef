namespace Cubegrove.Game.Tutorials;

/// <summary>Guide for the first two special pieces that lie side by side: one tap fires both.</summary>
public sealed class TestBGuide_Combine : GuideWindow
{
    protected override IEnumerator<Wait> Script()
    {
        yield return Wait.Seconds(.4f);
        yield return AskToTap("guide_5", () => Board?.FindCombination() ?? []);
    }
}
