using System.Numerics;
namespace Cubegrove.Game.App;

/// <summary>
/// Invisible node that catches the second click of a double click. Otherwise this click would hit a window that the first one has opened,
/// or a button behind a window that the first one has closed. Clicks elsewhere are not affected.
/// </summary>
sealed class DoubleClickShield : Node
{
    const double DoubleClick = .4;
    const float Fingertip = 30;

    Vector2 place;
    double until;

    public DoubleClickShield() => (Floats, Wide, Tall) = (true, true, true);

    /// <summary>
    /// Adds a shield for a second in front of everything in a node. Needed after a tap if the next one would undo it, or answer a question
    /// that the player has not seen yet.
    /// </summary>
    public static void Raise(Node over)
    {
        var shield = new DoubleClickShield { Order = WindowBase.TopOrder };
        over.Add(shield);
        shield.Destroy(after: 1);
    }

    static Pointer Pointer => RunningGame.Current.Screen.Pointer;

    public override bool ReceivesPointer => Clock.Time < until && Vector2.Distance(Pointer.Position, place) < Fingertip;

    protected override void OnShown() => (place, until) = (Pointer.LastRelease.Point, Pointer.LastRelease.Time + DoubleClick);
}
