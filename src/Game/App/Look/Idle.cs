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
public sealed class LightSelfRotate : Behaviour
{
    protected override void OnUpdate() => Node.Turn -= 80 * Clock.Passed;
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
