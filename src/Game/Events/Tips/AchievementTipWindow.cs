namespace Cubegrove.Game.Events;

/// <summary>Shows what an event has counted on the board, as small tips such as "+3".</summary>
public sealed class AchievementTipWindow : WindowBase
{
    readonly Space mOverlay = Overlay();

    public AchievementTipWindow()
    {
        (FixedOrder, mAc_ESC) = (HighestSceneOrder, null);
        FillStage(mOverlay);
    }

    protected override void PopIn() { }

    public static AchievementTipWindow? Instance => RunningGame.Find<AchievementTipWindow>();

    public void ShowTip(CollectTipRecord record)
    {
        if (CollectTipPictures.Of(record.Kind) is not { Length: > 0 } pictures) return;
        var tip = new AchievementTipElement(pictures, record.Count, swings: record.Kind == CollectTipKind.bell);
        mOverlay.Add(tip);
        tip.Position = tip.PositionAt(record.Place);
    }
}
