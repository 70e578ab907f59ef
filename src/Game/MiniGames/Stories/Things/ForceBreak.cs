using System.Numerics;
namespace Cubegrove.Game.MiniGames;

/// <summary>Bumper that sends sliding sticks back. Sticks with a ring return only when they press on it from opposite sides.</summary>
public sealed class ForceBreak : Thing
{
    enum Side { Up, Right, Down, Left }

    readonly Dictionary<Stick, Side> mContacts = [];

    public ForceBreak(Vector2 at) : base(at, "stories/bumper", .8f, SolidLayer.StickBlock, falls: false) { }

    public void OnTouched(Stick stick, bool begins)
    {
        if (!begins) { mContacts.Remove(stick); return; }
        mContacts[stick] = SideOf(stick.Position - Position);
        if (!mContacts.Values.Any(side => mContacts.ContainsValue((Side)(((int)side + 2) % 4)))) return;
        foreach (var pressing in mContacts.Keys.ToArray()) pressing.SendBack();
        ShakeScale(.4f, .25f);
        AudioManager.Instance.PlaySound("small_game_boing");
    }

    static Side SideOf(Vector2 way)
    {
        if (MathF.Abs(way.X) > MathF.Abs(way.Y)) return way.X >= 0 ? Side.Right : Side.Left;
        return way.Y >= 0 ? Side.Up : Side.Down;
    }
}
