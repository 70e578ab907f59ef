namespace Cubegrove.Game.App.Look;

/// <summary>
/// A place for a booster: locked until some level, or with a count, or with a plus when there is none, or free for a while;
/// ticked when it is taken along.
/// </summary>
public sealed class Slot : Button
{
    readonly Picture icon = Picture("ui/lock", Large), tick = Picture("ui/check").At(TopLeft), plus = Picture("ui/plus").At(BottomRight), endless = Picture("ui/infinity").At(BottomRight);
    readonly Badge count = Badge(Red).At(BottomRight), note = Badge(Violet).At(Bottom);

    public Slot() : base("ui/slot-blue")
    {
        Add(icon, count, plus, endless, tick, note);
        Taken = false;
    }

    public bool IsLocked { get; private set; }

    public void Lock(int untilLevel)
    {
        Put("ui/lock", scale: .75f, hasNote: true);         // the level stands below
        (IsLocked, Image) = (true, "ui/slot-grey");
        note.Caption.Say("FromLevel", untilLevel);
    }

    public void Show(string booster, int owned)
    {
        Put(booster, scale: 1, hasNote: false);
        (count.Active, plus.Active) = (owned > 0, owned == 0);
        count.Caption.Show(owned);
    }

    /// <summary>It costs nothing as long.</summary>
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

    /// <summary>The tick takes the place of the count.</summary>
    public bool Taken
    {
        get => tick.Active;
        set
        {
            (tick.Active, Image) = (value, value ? "ui/slot-green" : "ui/slot-blue");
            if (value) (count.Active, plus.Active, endless.Active) = (false, false, false);
        }
    }
}
