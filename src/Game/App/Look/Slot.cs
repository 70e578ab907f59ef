using System.Numerics;
namespace Cubegrove.Game.App.Look;

/// <summary>A place for a booster: locked until some level, or with a count, or with a plus when there is none; ticked when it is taken along.</summary>
public sealed class Slot : Button
{
    readonly Picture icon = Picture("ui/lock", Large), tick = Picture("ui/check").At(TopLeft), plus = Picture("ui/plus").At(BottomRight);
    readonly Badge count = Badge(Red).At(BottomRight), level = Badge(Violet).At(Bottom);

    public Slot() : base("ui/slot-blue")
    {
        Add(icon, count, plus, tick, level);
        Taken = false;
    }

    public void Lock(int untilLevel)
    {
        (Image, icon.Image, icon.Scale, icon.Position.Y) = ("ui/slot-grey", "ui/lock", new(.75f), 12);    // the level stands below
        (level.Active, count.Active, plus.Active) = (true, false, false);
        level.Caption.Say("FromLevel", untilLevel);
    }

    public void Show(string booster, int owned)
    {
        (icon.Image, icon.Scale, icon.Position.Y) = (booster, Vector2.One, 0);
        (level.Active, count.Active, plus.Active) = (false, owned > 0, owned == 0);
        count.Caption.Show(owned);
    }

    public bool Taken
    {
        get => tick.Active;
        set => (tick.Active, Image) = (value, value ? "ui/slot-green" : "ui/slot-blue");
    }
}
