using System.Numerics;
namespace Cubegrove.Game.App.Look;

/// <summary>A wheel of fortune. Its disc turns; rim, lamps and pointer stand still. Its places follow each other against the clock.</summary>
public sealed class Wheel : Node
{
    const float Side = 610, ToPrizes = 170;

    /// <summary>What turns.</summary>
    public readonly Picture Disc;

    readonly Picture[] icons;
    readonly Text[] counts;

    /// <param name="first">So many places before the pointer stands the first one, when the disc has not turned.</param>
    public Wheel(int places, float first)
    {
        Width = Height = Side;
        Disc = Picture($"luck/wheel-{places}");
        (icons, counts) = (new Picture[places], new Text[places]);
        for (var i = 0; i < places; i++)
        {
            var turn = 360f / places * (i + first);
            var (sin, cos) = MathF.SinCos(turn * MathF.PI / 180);
            Disc.Add(new Node { Floats = true, Turn = turn, Position = new Vector2(-sin, cos) * ToPrizes }.With(
                Column(icons[i] = new("ui/blank") { Width = places > 8 ? 82 : 96 }, counts[i] = Label(Violet, size: places > 8 ? Normal : Large)).Gap(Small)));
        }
        Picture lit = Picture("luck/wheel-lamps-1").At(Middle, over: 0), others = Picture("luck/wheel-lamps-2").At(Middle, over: 0);
        Add(Disc.At(Middle, over: 0), Picture("luck/wheel-rim").At(Middle, over: 0), lit, others, Picture("luck/hub", Huge).At(Middle, over: 0), Picture("luck/pointer", Huge).At(Top, over: 40));
        Attach(new Blinking(lit, others));
    }

    public void Show(int place, Prize prize)
    {
        icons[place].Image = prize.Picture;
        counts[place].Show(prize.Count);
    }

    /// <summary>One half of the lamps, then the other.</summary>
    sealed class Blinking(Node lit, Node others) : Behaviour
    {
        protected override void OnShown() => Every(.5f, () => (lit.Seen, others.Seen) = (!lit.Seen, lit.Seen));
    }
}
