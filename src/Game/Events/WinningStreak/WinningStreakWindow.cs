namespace Cubegrove.Game.Events;

/// <summary>Each level won in a row leads one step up a stalk that grows from the garden to the stars. Chests lie on its leaves; the greatest waits on a cloud.</summary>
[Draft]
public sealed partial class WinningStreakWindow : WindowBase
{
    const float UnderTitle = 230;

    WinningStreakLvPoint[] steps = [];

    protected override void OnCreated() => mScrollRect.Moved += ShowHeight;

    /// <param name="chests">Of all steps of this time, from the ground up: 0 for one without a chest, else which one it is.</param>
    public void Show(IReadOnlyList<int> chests, int progress, int claimed)
    {
        mAinIcon.Remove();                                   // it outlives the step on which it stands
        mContent.Clear();
        mStalk.Clear();
        steps = [.. chests.Select((chest, number) => new WinningStreakLvPoint(number, chest, isLast: number == chests.Count - 1))];
        mContent.Add([.. steps.Reverse()]);
        for (var i = 0; i < chests.Count; i += WinningStreakLvPoint.PerTurn) mStalk.Add(new Picture("streak/stalk") { Height = WinningStreakLvPoint.Tallness * WinningStreakLvPoint.PerTurn });
        foreach (var step in steps) step.Pass(progress, claimed);
        steps[progress].Add(mAinIcon);
        mAinIcon.Show(progress);
        RunningGame.Current.Screen.Layout();
        mScrollRect.Offset = Math.Clamp((steps.Length - progress + 1.5f) * WinningStreakLvPoint.Tallness + UnderTitle - mScrollRect.Box.Height * .7f, 0, mScrollRect.Furthest);
        ShowHeight();
    }

    /// <summary>The garden sinks, then the clouds do.</summary>
    void ShowHeight()
    {
        var height = 1 - mScrollRect.Offset / Math.Max(1, mScrollRect.Furthest);
        for (var i = 0; i < skies.Length; i++) skies[i].Position.Y = (i - height * (skies.Length - 1)) * skies[i].Box.Height;
    }
}
