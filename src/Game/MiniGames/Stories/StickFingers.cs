using System.Numerics;
namespace Cubegrove.Game.MiniGames;

/// <summary>Gives the finger the stick that it meant, from its press to its release.</summary>
sealed class StickFingers : Behaviour, ITappable, IDraggable
{
    /// <summary>A finger is so thick, and a shorter way is no swipe.</summary>
    const float Thick = .2f, Shortest = 7;

    Stick? mPressed;
    Vector2 mPressPos, mDragPos;

    Vector2 InStory(Vector2 onStage) => ((World)Node).Camera.PositionAt(onStage);

    void ITappable.OnDown(Finger finger)
    {
        mPressPos = mDragPos = finger.Position;
        var point = InStory(finger.Position);
        mPressed = Node.All<Stick>().Where(stick => stick.Shown && stick.DistanceTo(point) <= Thick).MinBy(stick => stick.DistanceTo(point));
        mPressed?.OnPressed();
    }

    void IDraggable.OnDrag(Finger finger)
    {
        if (mPressed is { Shown: true }) mPressed.OnDragged(InStory(finger.Position) - InStory(mDragPos));
        mDragPos = finger.Position;
    }

    void ITappable.OnUp(Finger finger) => mPressed?.OnLetGo();

    void ITappable.OnClick(Finger finger)
    {
        if (mPressed is not { Shown: true }) return;
        var swipe = (finger.Position - mPressPos) * new Vector2(1, -1);
        mPressed.OnReleased(swipe.Length() < Shortest ? default : swipe, InStory(mPressPos));
    }
}
