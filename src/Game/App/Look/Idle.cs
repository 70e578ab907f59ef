using System.Numerics;
namespace Cubegrove.Game.App.Look;

/// <summary>Makes a node wiggle every four seconds, so that the player notices it.</summary>
public sealed class FreeAnimation : Behaviour
{
    const float Far = 10;

    Sequence? wiggle;

    protected override void OnShown() => After(1, Wiggle);

    void Wiggle()
    {
        wiggle = new Sequence(Node).Append(Node.TurnTo(Far, .05f));
        for (var i = 0; i < 6; i++) wiggle.Append(Node.TurnTo(i % 2 == 0 ? -Far : Far, .1f));
        wiggle.Append(Node.TurnTo(0, .05f)).LoopEvery(4);
    }

    protected override void OnHidden()
    {
        wiggle?.Kill();
        Node.Turn = 0;
    }
}

/// <summary>Turns a node twice every four seconds, to show that it can be turned.</summary>
public sealed class TurnTable_Turn : Behaviour
{
    Tween? turn;

    protected override void OnShown() => After(1, () =>
        turn = new Sequence(Node).Append(Node.TurnBy(-720, 2).Ease(Ease.OutSine)).LoopEvery(4));

    protected override void OnHidden()
    {
        turn?.Kill();
        Node.Turn = 0;
    }
}

/// <summary>Shrinks a node to half its size and back, in a loop.</summary>
public sealed class LoopPulseScale : Behaviour
{
    Tween? pulse;

    protected override void OnShown() => pulse = new Sequence(Node).Append(Node.ScaleTo(.5f, 2)).Append(Node.ScaleTo(1, 2)).Loop();
    protected override void OnHidden() => pulse?.Kill();
}

/// <summary>Lets a node pop up whenever it is shown.</summary>
public sealed class PopInWhenShown : Behaviour
{
    Tween? pop;

    protected override void OnShown()
    {
        Node.Scale = new Vector2(.2f);
        pop = Node.ScaleTo(1, .2f).Ease(Ease.OutBack);
    }

    protected override void OnHidden() => pop?.Kill();
}

/// <summary>Turns a node slowly, such as the rays of light behind a prize.</summary>
public sealed class LightSelfRotate(float perSecond = 80) : Behaviour
{
    protected override void OnUpdate() => Node.Turn = (Node.Turn - perSecond * Clock.Passed) % 360;
}

/// <summary>Fades a node in when it is shown, as slowly as the game behind the window gets dark.</summary>
public sealed class FadeInWhenShown : Behaviour
{
    protected override void OnShown()
    {
        Node.Alpha = 0;
        Node.FadeTo(1, .5f);
    }
}

/// <summary>Makes a node grow and shrink slightly in a loop, to mark something that can be taken now.</summary>
public sealed class Breathing : Behaviour
{
    Tween? breath;

    protected override void OnShown() => breath = new Sequence(Node)
        .Append(Node.ScaleTo(1.05f, .7f).Ease(Ease.InOutSine))
        .Append(Node.ScaleTo(1, .7f).Ease(Ease.InOutSine))
        .Loop();

    protected override void OnHidden()
    {
        breath?.Kill();
        Node.Scale = Vector2.One;
    }
}

/// <summary>Makes a node float: moves it up and down and tilts it slightly.</summary>
public sealed class Floating(float far = 6, float seconds = 2.4f) : Behaviour
{
    readonly float phase = Dice.Looks.Between(0, 10);        // random, so that neighbours don't move in unison
    float restY;

    protected override void OnShown() => restY = Node.Position.Y;

    protected override void OnUpdate()
    {
        var time = (Clock.IdleTime + phase) * MathF.Tau / seconds;
        (Node.Position.Y, Node.Turn) = (restY + MathF.Sin(time) * far, MathF.Cos(time * .7f) * far / 4);
    }

    protected override void OnHidden() => (Node.Position.Y, Node.Turn) = (restY, 0);
}

/// <summary>Moves a node up and down again every eight seconds.</summary>
public sealed class Leaping : Behaviour
{
    Tween? leap;

    protected override void OnShown() => After(1, () => leap = new Sequence(Node)
        .Append(Node.MoveYTo(8, .5f).Ease(Ease.OutQuad))
        .Append(Node.MoveYTo(0, .5f).Ease(Ease.InQuad))
        .LoopEvery(8));

    protected override void OnHidden()
    {
        leap?.Kill();
        Node.Position.Y = 0;
    }
}

/// <summary>Makes a node hop every few seconds, squashed before the jump and after the landing.</summary>
public sealed class Hopping : Behaviour
{
    const float High = 20;

    Tween? hop;
    float restY;

    protected override void OnShown()
    {
        restY = Node.Position.Y;
        After(Dice.Looks.Between(.2f, 3), Hop);
    }

    void Hop() => hop = new Sequence(Node)
        .Append(Node.ScaleTo(new Vector2(1.12f, .86f), .1f))
        .Append(Node.ScaleTo(new Vector2(.92f, 1.1f), .1f)).Join(Node.MoveYTo(restY + High, .18f).Ease(Ease.OutCubic))
        .Append(Node.MoveYTo(restY, .16f).Ease(Ease.InCubic)).Join(Node.ScaleTo(1, .16f))
        .Append(Node.ScaleTo(new Vector2(1.1f, .9f), .07f)).Append(Node.ScaleTo(1, .12f))
        .LoopEvery(Dice.Looks.Between(2.4f, 4.5f));

    protected override void OnHidden()
    {
        hop?.Kill();
        (Node.Scale, Node.Position.Y) = (Vector2.One, restY);
    }
}

/// <summary>Turns a loading icon by 45 degrees ten times per second.</summary>
public sealed class LoadingRotate : Behaviour
{
    float tenths;

    protected override void OnUpdate()
    {
        var before = (int)tenths;
        tenths += 10 * Clock.Passed;
        if ((int)tenths != before) Node.Turn -= 45;
    }
}
