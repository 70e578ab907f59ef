using System.Numerics;
namespace Cubegrove.Game.MiniGames;

/// <summary>Finds the stick that the player touches, and passes the finger's movements to it until the release.</summary>
sealed class StickInput : Behaviour, ITappable, IDraggable
{
    /// <summary>
    /// Largest distance between a finger and a stick, in units of the story, and shortest length of a swipe, in units of the screen.
    /// </summary>
    const float Reach = .2f, ShortestSwipe = 7;

    Stick? mPressed;
    Vector2 mPressPos, mDragPos;

    Vector2 InStory(Vector2 onStage) => ((World)Node).Camera.PositionAt(onStage);

    void ITappable.OnDown(Finger finger)
    {
        mPressPos = mDragPos = finger.Position;
        var point = InStory(finger.Position);
        var nearSticks = Node.All<Stick>().Where(stick => stick.Shown && stick.DistanceTo(point) <= Reach);
        mPressed = nearSticks.MinBy(stick => stick.DistanceTo(point));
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
        mPressed.OnReleased(swipe.Length() < ShortestSwipe ? default : swipe, InStory(mPressPos));
    }
}
