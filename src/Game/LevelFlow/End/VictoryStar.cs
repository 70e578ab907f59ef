using System.Numerics;
namespace Cubegrove.Game.LevelFlow;

/// <summary>One of the three stars in the window of a won level. Until the star is won, only its empty place is visible.</summary>
public sealed class VictoryStar : Picture
{
    /// <summary>Start of the fall, final place, width and rotation of each star. The one in the middle is the largest.</summary>
    static readonly (Vector2 Start, Vector2 Place, float Width, float Turn)[] Places =
    [
        (new(-300, 320), new(-146, -8), 142, 14),
        (new(0, 420), new(0, 34), 178, 0),
        (new(300, 320), new(146, -8), 142, -14),
    ];

    readonly int number;
    readonly Picture star = new("ui/star-large") { Wide = true, Active = false };

    public VictoryStar(int number) : base("ui/star-place")
    {
        this.number = number;
        var (_, place, width, turn) = Places[number - 1];
        (Floats, Width, Position, Turn) = (true, width, place, turn);
        Add(star);
    }

    public void Empty()
    {
        star.KillTweens();
        star.Active = false;
    }

    /// <summary>Drops the star into its place and shakes the window.</summary>
    public void Land(Node panel, Node overlay)
    {
        (star.Active, star.Position, star.Scale) = (true, Places[number - 1].Start, new(6));
        new Sequence(star)
            .Append(star.ScaleTo(.9f, .3f).Ease(Ease.InSine)).Join(star.MoveTo(default, .3f).Ease(Ease.InSine))
            .Append(star.ScaleTo(1.05f, .08f).Ease(Ease.Linear)).Append(star.ScaleTo(1, .08f).Ease(Ease.Linear));
        new Sequence(this).Pause(.3f).Call(() => PlayImpact(panel, overlay));
    }

    void PlayImpact(Node panel, Node overlay)
    {
        AudioManager.Instance.PlaySound($"star{number}");
        overlay.Burst("star-burst", on: this);
        panel.Shake(.06f, 40, vibrato: 100);
        ShakeManager.Instance.Shake();
    }
}
