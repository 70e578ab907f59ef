namespace Cubegrove.Game.Events;

/// <summary>Base of windows in which something flies to where it is counted. Nothing else can be tapped meanwhile; the last one closes the window.</summary>
public abstract class CollectWindow : WindowBase
{
    readonly Space mSky = Sky();
    int inFlight;

    protected CollectWindow()
    {
        mAc_ESC = null;
        FillStage(mSky);
    }

    protected override void PopIn() { }

    /// <summary>It has its place in the air now, and sets out.</summary>
    protected void Launch(Node flying)
    {
        mSky.Add(flying);
        inFlight++;
        IsBlocked = true;
    }

    /// <summary>So many, one after the other, each in its own way to the same place of the home screen.</summary>
    protected void Launch<T>(int count, float between, HomeEntry entry, Action<T, Action> fly) where T : Node, new()
    {
        for (var i = 0; i < count; i++)
        {
            var flying = new T();
            Launch(flying);
            After(i * between, () => fly(flying, () =>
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
        mSky.Clear();
        inFlight = 0;
    }
}
