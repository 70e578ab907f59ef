using System.Numerics;
namespace Cubegrove.Game.App;

/// <summary>
/// A double click is one click: a window that has come since the first of the two doesn't feel the second, nor does what lay under one that went.
/// Whoever aims at something else in it may be as quick as he likes.
/// </summary>
sealed class Shield : Node
{
    const double DoubleClick = .4;
    const float Fingertip = 30;

    Vector2 place;
    double until;

    public Shield() => (Floats, Wide, Tall) = (true, true, true);

    /// <summary>What comes under the finger there is not for the second click.</summary>
    public static void Raise(Node over)
    {
        var shield = new Shield { Order = WindowBase.OverAll };
        over.Add(shield);
        shield.Destroy(after: 1);
    }

    static Pointer Pointer => RunningGame.Current.Screen.Pointer;

    public override bool FeelsPointer => Clock.Time < until && Vector2.Distance(Pointer.Position, place) < Fingertip;

    protected override void OnShown() => (place, until) = (Pointer.Position, Pointer.ReleasedAt + DoubleClick);
}
