namespace Cubegrove.Game.App.Look;

/// <summary>
/// Button for a booster, an item that helps in a level. It shows one of these: a lock until the player has reached a certain level, the
/// number that the player owns, a plus sign if there is none, or how long the booster is still free. A selected booster has a tick.
/// </summary>
public sealed class Slot : Button
{
    readonly Picture icon = Picture("ui/lock", Large), tick = Picture("ui/check").At(TopLeft);
    readonly Picture plus = Picture("ui/plus").At(BottomRight), endless = Picture("ui/infinity").At(BottomRight);
    readonly Badge count = Badge(Red).At(BottomRight), note = Badge(Violet).At(Bottom);

    public Slot() : base("ui/slot-blue")
    {
        Add(icon, count, plus, endless, tick, note);
        IsSelected = false;
    }

    /// <summary>A locked slot can't be tapped.</summary>
    public bool IsLocked { get => IgnoresTaps; private set => IgnoresTaps = value; }

    public void Lock(int untilLevel)
    {
        Put("ui/lock", scale: .75f, hasNote: true);          // the note below shows the level
        (IsLocked, Image) = (true, "ui/slot-grey");
        note.Caption.Localise("FromLevel", untilLevel);
    }

    public void Show(string booster, int owned)
    {
        Put(booster, scale: 1, hasNote: false);
        (count.Active, plus.Active) = (owned > 0, owned == 0);
        count.Caption.Show(owned);
    }

    /// <summary>Shows a booster that is free for the given time.</summary>
    public void ShowFree(string booster, string timeLeft)
    {
        Put(booster, scale: .85f, hasNote: true);
        endless.Active = true;
        note.Caption.Show(timeLeft);
    }

    void Put(string picture, float scale, bool hasNote)
    {
        (icon.Image, icon.Scale, icon.Position.Y) = (picture, new(scale), hasNote ? 12 : 0);
        (IsLocked, count.Active, plus.Active, endless.Active, note.Active) = (false, false, false, false, hasNote);
    }

    /// <summary>True if the player has selected the booster. The tick replaces the count.</summary>
    public bool IsSelected
    {
        get => tick.Active;
        set
        {
            (tick.Active, Image) = (value, value ? "ui/slot-green" : "ui/slot-blue");
            if (value) (count.Active, plus.Active, endless.Active) = (false, false, false);
        }
    }
}
