using System.Numerics;
namespace Cubegrove.Game.App;

/// <summary>
/// Catches the second click of a double click, so that it does not hit a window that has just opened,
/// or what was behind a window that has just closed. Clicks at other places are not affected.
/// </summary>
sealed class Shield : Node
{
    const double DoubleClick = .4;
    const float Fingertip = 30;

    Vector2 place;
    double until;

    public Shield() => (Floats, Wide, Tall) = (true, true, true);

    /// <summary>Adds a shield for a second in front of everything in a node.</summary>
    public static void Raise(Node over)
    {
        var shield = new Shield { Order = WindowBase.TopOrder };
        over.Add(shield);
        shield.Destroy(after: 1);
    }

    static Pointer Pointer => RunningGame.Current.Screen.Pointer;

    public override bool ReceivesPointer => Clock.Time < until && Vector2.Distance(Pointer.Position, place) < Fingertip;

    protected override void OnShown() => (place, until) = (Pointer.Position, Pointer.ReleasedAt + DoubleClick);
}
