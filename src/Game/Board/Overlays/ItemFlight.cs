using System.Numerics;
using Cubegrove.Engine.Effects;
using Cubegrove.Engine.Figures;
namespace Cubegrove.Game.Board;

/// <summary>A collected item that flies to its goal.</summary>
sealed class ItemFlight : Flight
{
    /// <summary>Distance, in overlay units, by which the control point of an arc is below the lowest item.</summary>
    const float Dip = 400;
    const float LeapSeconds = 1.333f;

    readonly FlightStyle style;
    readonly bool isWhole;
    readonly Action arrived;

    /// <summary>
    /// Target from which the duration is calculated. It isn't the real one, because the duration must not depend on the size of the window.
    /// </summary>
    public required Vector2 DurationTarget { get; init; }

    public ItemFlight(FlightStyle style, CollectedTargetRecord item, Action arrived) : base(style.Picture, item.overlayPosition) =>
        (this.style, isWhole, this.arrived) = (style, item.isWhole, arrived);

    /// <summary>Adds a trail. If the piece has broken, the item fades in, so that the effect of that remains visible.</summary>
    void AppearWithTrail()
    {
        var trail = new Effect("goal-trail");
        Add(trail);
        trail.ToBack();
        if (isWhole) return;
        picture.Alpha = 0;
        picture.FadeTo(1, .16f).Ease(Ease.InQuad);
    }

    /// <param name="order">Index of the item among those that start together. The lowest on the board has index 0.</param>
    /// <param name="lowest">Vertical position of that lowest item.</param>
    /// <param name="size">Scale of the picture of the goal.</param>
    public void Fly(Vector2 target, int order, float lowest, float size)
    {
        if (style.Sound != "") AudioManager.Instance.PlaySound(style.Sound);
        AppearWithTrail();
        var end = size * style.Size;
        switch (style.Path)
        {
            case FlightPath.Cube: FlyInArch(target, lowest - Dip - 75 * order, 1750, end, peak: null); break;
            case FlightPath.Gold: FlyInArch(target, lowest - Dip - 25 * order, 1400, end, style.Peak); break;
            case FlightPath.Hop: Run(HopAndFly(target, order, end)); break;
            case FlightPath.HopAndWait: Run(HopWaitAndFly(target, order, end)); break;
            case FlightPath.Volley: FlyAsBall(target, end); break;
            case FlightPath.Leap: Leap(); break;
            default: FlyInArch(target, lowest - Dip - 75 * order, 1500, end, style.Peak); break;
        }
    }

    void Arrive() => Land(arrived);

    void FlyInArch(Vector2 target, float bottom, float speed, float end, float? peak)
    {
        var start = Position;
        var seconds = DurationTo(DurationTarget, ControlTo(DurationTarget), speed);
        if (peak is { } larger)
            new Sequence(this).Append(ScaleTo(end * larger, seconds / 2)).Append(ScaleTo(end, seconds / 2).Ease(Ease.InQuad));
        else ScaleTo(end, seconds);
        this.FlyTo(target, ControlTo(target), seconds).Ease(Ease.OutQuad).Then(Arrive);

        Vector2 ControlTo(Vector2 goal) => new(start.X + .25f * (goal.X - start.X), bottom);
    }

    // ---- items that first hop to the side

    IEnumerator<Wait> HopAndFly(Vector2 target, int order, float end)
    {
        yield return Wait.Seconds(order * .1f);
        var hop = Hop(aside: (50, 100), height: 200, speed: 1000, out var seconds);
        this.ShakeTurn(seconds + .4f, 180);
        yield return hop;
        seconds = Vector2.Distance(Position, DurationTarget) / 1500;
        this.ShakeTurn(seconds, 90);
        ScaleTo(end, seconds);
        MoveTo(target, seconds).Ease(Ease.OutSine).Then(Arrive);
    }

    IEnumerator<Wait> HopWaitAndFly(Vector2 target, int order, float end)
    {
        Scale *= .82f;
        yield return Hop(aside: (40, 50), height: 100, speed: 600, out _);
        yield return Wait.Seconds(order * .1f + .4f);
        var seconds = Vector2.Distance(Position, DurationTarget) / 1000;
        ScaleTo(end, seconds);
        MoveTo(target, seconds).Ease(Ease.OutSine).Then(Arrive);
    }

    Tween Hop((float Least, float Most) aside, float height, float speed, out float seconds)
    {
        var sideways = Dice.Game.Between(aside.Least, aside.Most) * (Position.X < DurationTarget.X ? 1 : -1);
        var start = Position;
        var landing = start + new Vector2(sideways, Dice.Game.Between(0, 20));
        var apex = (start + landing) / 2 + new Vector2(0, height);
        seconds = (Vector2.Distance(apex, start) + Vector2.Distance(landing, apex)) / speed;
        return MoveAlong(seconds, apex, landing).Ease(Ease.Linear);
    }

    // ---- items with special flights

    void FlyAsBall(Vector2 target, float end)
    {
        var start = Position;
        var seconds = DurationTo(DurationTarget, ControlTo(DurationTarget), 1500);
        var down = Scale.Y * 10;
        new Sequence(picture)
            .Append(picture.MoveYTo(-down, .1f).Ease(Ease.OutSine))
            .Join(picture.ScaleTo(new Vector2(1.2f, .75f), .1f).Ease(Ease.OutSine))
            .Append(picture.MoveYTo(down, .1f).Ease(Ease.OutSine))
            .Join(picture.ScaleTo(new Vector2(.8f, 1.25f), .1f).Ease(Ease.OutSine))
            .Then(() =>
            {
                picture.MoveYTo(0, seconds).Ease(Ease.OutSine);
                picture.ScaleTo(end / Scale.X, seconds).Ease(Ease.OutSine);
                picture.TurnBy(-720, seconds).Ease(Ease.Linear);
                this.FlyTo(target, ControlTo(target), seconds).Then(Arrive);
            });

        Vector2 ControlTo(Vector2 goal) => new((start.X + goal.X) / 2, start.Y < goal.Y ? goal.Y + 200 : start.Y + 500);
    }

    /// <summary>Lets a panda leap off the nearer side of the board. It counts at once.</summary>
    void Leap()
    {
        var panda = new Figure("panda") { Position = Position, Scale = Scale * (style.Picture == "board/big-panda" ? 1 : .5f) };
        Parent!.Add(panda);
        panda.Play(Position.X < 0 ? "jump_L" : "jump_R");
        panda.Destroy(after: LeapSeconds);
        Arrive();
    }
}
