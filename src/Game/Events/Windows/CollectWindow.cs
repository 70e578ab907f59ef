namespace Cubegrove.Game.Events;

/// <summary>
/// Base of windows in which won items fly to their counter. The window ignores taps, and closes when the last item has arrived.
/// </summary>
public abstract class CollectWindow : WindowBase
{
    readonly Space mOverlay = Overlay();
    int inFlight;

    protected CollectWindow()
    {
        mAc_ESC = null;
        FillStage(mOverlay);
    }

    protected override void PopIn() { }

    /// <summary>Adds a flying item. The window stays open until <see cref="OnArrived"/> is called for it.</summary>
    protected void Launch(Node flying)
    {
        mOverlay.Add(flying);
        inFlight++;
        IsBlocked = true;
    }

    /// <summary>Sends a number of items to an entry of the home screen, one after the other.</summary>
    protected void Launch<T>(int count, float secondsBetween, HomeEntry entry, Action<T, Action> fly) where T : Node, new()
    {
        for (var i = 0; i < count; i++)
        {
            var flying = new T();
            Launch(flying);
            After(i * secondsBetween, () => fly(flying, () =>
            {
                entry.Pulse();
                OnArrived();
            }));
        }
    }

    protected void OnArrived()
    {
        inFlight--;
        if (inFlight == 0) Active = false;
    }

    protected override void OnHidden()
    {
        mOverlay.Clear();
        inFlight = 0;
    }
}
