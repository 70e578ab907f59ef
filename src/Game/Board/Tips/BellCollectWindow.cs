using System.Numerics;
using Cubegrove.Game.Events;
namespace Cubegrove.Game.Board;

/// <summary>What an event has collected flies to where it is counted. Nothing else can be tapped meanwhile; the last one closes the window.</summary>
public sealed class BellCollectWindow : WindowBase
{
    readonly Space mSky = Sky();
    int inFlight;

    public BellCollectWindow()
    {
        mAc_ESC = null;
        FillStage(mSky);
    }

    protected override void PopIn() { }

    /// <param name="path">Where it appears, a point on its way, and where it arrives, on the stage.</param>
    /// <param name="done">When the last one has arrived.</param>
    public void Launch(CollectTipKind kind, int count, Vector2[] path, Action? done)
    {
        SetOnClosed(done);
        var bell = new BellCollectElement(kind is CollectTipKind.new_year_2023 or CollectTipKind.zoo_target ? kind : CollectTipKind.bell, count);
        mSky.Add(bell);
        bell.Begin([.. path.Select(bell.PositionAt)], OnBellArrived);
        inFlight++;
        IsBlocked = true;
    }

    void OnBellArrived()
    {
        inFlight--;
        CollectActivityManager.Instance.SyncShownCount();
        if (inFlight == 0) Active = false;
    }

    protected override void OnHidden()
    {
        mSky.Clear();
        inFlight = 0;
    }
}
