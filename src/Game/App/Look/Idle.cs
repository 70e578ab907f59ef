using System.Numerics;
namespace Cubegrove.Game.App.Look;

/// <summary>Wants to be noticed: wiggles every four seconds.</summary>
public sealed class FreeAnimation : Behaviour
{
    const float Far = 10;

    Sequence? wiggle;

    protected override void OnShown() => After(1, () => Every(4, Wiggle));

    void Wiggle()
    {
        wiggle = new Sequence(Node).Append(Node.TurnTo(Far, .05f));
        for (var i = 0; i < 6; i++) wiggle.Append(Node.TurnTo(i % 2 == 0 ? -Far : Far, .1f));
        wiggle.Append(Node.TurnTo(0, .05f));
    }

    protected override void OnHidden()
    {
        wiggle?.Kill();
        Node.Turn = 0;
    }
}

/// <summary>Wants to be turned: shows how, every four seconds.</summary>
public sealed class TurnTable_Turn : Behaviour
{
    Tween? turn;

    protected override void OnShown() => After(1, () => Every(4, () => turn = Node.TurnBy(-720, 2).Ease(Ease.OutSine)));

    protected override void OnHidden()
    {
        turn?.Kill();
        Node.Turn = 0;
    }
}

/// <summary>Shrinks to half its size and back, again and again.</summary>
public sealed class LoopPulseScale : Behaviour
{
    Tween? pulse;

    protected override void OnShown() => pulse = new Sequence(Node).Append(Node.ScaleTo(.5f, 2)).Append(Node.ScaleTo(1, 2)).Loop();
    protected override void OnHidden() => pulse?.Kill();
}

/// <summary>Springs up whenever it is shown.</summary>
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

/// <summary>Light that turns behind a prize.</summary>
public sealed class LightSelfRotate(float perSecond = 80) : Behaviour
{
    protected override void OnUpdate() => Node.Turn -= perSecond * Clock.Passed;
}

/// <summary>Grows light when it is shown, like the game behind it grows dark.</summary>
public sealed class Dawning : Behaviour
{
    protected override void OnShown()
    {
        Node.Alpha = 0;
        Node.FadeTo(1, .5f);
    }
}

/// <summary>Breathes: grows a little and shrinks again, for what may be taken now.</summary>
public sealed class Breathing : Behaviour
{
    Tween? breath;

    protected override void OnShown() => breath = new Sequence(Node).Append(Node.ScaleTo(1.05f, .7f).Ease(Ease.InOutSine)).Append(Node.ScaleTo(1, .7f).Ease(Ease.InOutSine)).Loop();

    protected override void OnHidden()
    {
        breath?.Kill();
        Node.Scale = Vector2.One;
    }
}

/// <summary>Hangs in the air, or swims: up and down, and a little to and fro.</summary>
public sealed class Floating(float far = 6, float seconds = 2.4f) : Behaviour
{
    readonly float began = Dice.Looks.Between(0, 10);        // neighbours don't move in step
    float home;

    protected override void OnShown() => home = Node.Position.Y;

    protected override void OnUpdate()
    {
        var time = ((float)Clock.Time + began) * MathF.Tau / seconds;
        (Node.Position.Y, Node.Turn) = (home + MathF.Sin(time) * far, MathF.Cos(time * .7f) * far / 4);
    }

    protected override void OnHidden() => (Node.Position.Y, Node.Turn) = (home, 0);
}

/// <summary>Tries every eight seconds whether it could fly.</summary>
public sealed class Leaping : Behaviour
{
    Sequence? leap;

    protected override void OnShown() => After(1, () => Every(8, Leap));

    void Leap() => leap = new Sequence(Node).Append(Node.MoveYTo(8, .5f).Ease(Ease.OutQuad)).Append(Node.MoveYTo(0, .5f).Ease(Ease.InQuad));

    protected override void OnHidden()
    {
        leap?.Kill();
        Node.Position.Y = 0;
    }
}

/// <summary>Cannot wait: squashes, jumps and lands, every few seconds.</summary>
public sealed class Hopping : Behaviour
{
    const float High = 20;

    Sequence? hop;
    float home;

    protected override void OnShown()
    {
        home = Node.Position.Y;
        After(Dice.Looks.Between(.2f, 3), () => Every(Dice.Looks.Between(2.4f, 4.5f), Hop));
    }

    void Hop() => hop = new Sequence(Node)
        .Append(Node.ScaleTo(new Vector2(1.12f, .86f), .1f))
        .Append(Node.ScaleTo(new Vector2(.92f, 1.1f), .1f)).Join(Node.MoveYTo(home + High, .18f).Ease(Ease.OutCubic))
        .Append(Node.MoveYTo(home, .16f).Ease(Ease.InCubic)).Join(Node.ScaleTo(1, .16f))
        .Append(Node.ScaleTo(new Vector2(1.1f, .9f), .07f)).Append(Node.ScaleTo(1, .12f));

    protected override void OnHidden()
    {
        hop?.Kill();
        (Node.Scale, Node.Position.Y) = (Vector2.One, home);
    }
}

/// <summary>The sign of waiting: an eighth of a turn, ten times a second.</summary>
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
