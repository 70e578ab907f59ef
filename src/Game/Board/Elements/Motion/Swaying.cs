namespace Cubegrove.Game.Board;

// Animations that start whenever their node is shown. Not used at present.

/// <summary>Swings the node to both sides for about two seconds.</summary>
public sealed class FlowerPotAnimation : Behaviour
{
    const float Far = 15;

    protected override void OnShown()
    {
        var sway = new Sequence(Node).Append(Node.TurnTo(Far, .1f));
        for (var i = 0; i < 11; i++) sway.Append(Node.TurnTo(i % 2 == 0 ? -Far : Far, .2f));
        sway.Append(Node.TurnTo(0, .1f));
    }

    protected override void OnHidden() => Node.KillTweens();
}

/// <summary>Shakes the node every four seconds, as if something moved inside.</summary>
public sealed class BoxAnimation : Behaviour
{
    const float Far = 10;

    protected override void OnShown() => After(1, () => Every(4, Shake));

    void Shake()
    {
        var shake = new Sequence(Node).Append(Node.TurnTo(Far, .05f));
        for (var i = 0; i < 6; i++) shake.Append(Node.TurnTo(i % 2 == 0 ? -Far : Far, .1f));
        shake.Append(Node.TurnTo(0, .05f));
    }

    protected override void OnHidden()
    {
        Node.KillTweens();
        Node.Turn = 0;
    }
}

/// <summary>Moves the node slowly up and down.</summary>
public sealed class bear_float : Behaviour
{
    Tween? mSeq;

    protected override void OnShown() => mSeq = new Sequence(Node)
        .Append(Node.MoveYTo(-20, 2).Ease(Ease.Linear))
        .Append(Node.MoveYTo(20, 4).Ease(Ease.Linear))
        .Append(Node.MoveYTo(0, 2).Ease(Ease.Linear))
        .Loop();

    protected override void OnHidden() => mSeq?.Kill();
}

/// <summary>Turns the node continuously, four times per second.</summary>
public sealed class WindmillSelfRotate : Behaviour
{
    protected override void OnUpdate() => Node.Turn += 1440 * Clock.Passed;
}
