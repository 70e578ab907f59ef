namespace Cubegrove.Game.Events;

/// <summary>Shows side by side how many free bombs one, two and three crowns bring. The player's number of crowns is highlighted.</summary>
public sealed class CrownSteps : Grid
{
    readonly Picture[] mBgList;

    public CrownSteps() : base(PushLevelManager.MaxCrowns)
    {
        (Wide, Gap) = (true, 12);
        Add(mBgList = [.. Enumerable.Range(1, PushLevelManager.MaxCrowns).Select(Step)]);
    }

    static Picture Step(int crowns) => Plate(Blue, Column(
        new Picture(PushLevelManager.PictureOf(crowns)) { Width = 120 },
        Picture("board/bomb", Large, Label(Violet, size: Large).Show($"×{crowns}").At(BottomRight, over: 6))).Wide());

    public void Show(int crowns)
    {
        foreach (var (i, step) in mBgList.Index()) step.Image = $"ui/plate-{(i + 1 == crowns ? Orange : Blue).Name}";
    }
}
