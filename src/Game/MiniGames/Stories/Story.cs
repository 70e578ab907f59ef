using System.Numerics;
using Cubegrove.Engine.Effects;
namespace Cubegrove.Game.MiniGames;

/// <summary>
/// Base of the stories, which the player solves by moving sticks. Derived classes build the scene and decide when the story ends.
/// </summary>
public abstract class Story : Node
{
    /// <summary>Seconds until the window with the result opens. The actors react to the result in the meantime.</summary>
    const float UntilResult = 1.2f;

    internal readonly StoryPhysics StoryPhysics = new();

    /// <summary>Name of the background picture.</summary>
    public abstract string Country { get; }
    /// <summary>Positions of the camera: first where the story leads, then where it begins.</summary>
    public abstract (Vector2 First, Vector2 Then) Sights { get; }
    /// <summary>True if the story is won, false if it is lost, and null while it goes on. Checked in every frame.</summary>
    protected abstract bool? Outcome { get; }
    protected abstract IEnumerable<StoryActor> Heroes { get; }

    /// <summary>Number of sticks that are moving.</summary>
    internal int Busy;
    /// <summary>True until the camera has moved to the beginning of the story.</summary>
    internal bool IsIntroRunning = true;
    /// <summary>True while actors and sticks have to wait, because a stick or the camera is moving.</summary>
    public bool IsInputBlocked => IsIntroRunning || Busy > 0;

    /// <summary>True if the story can't be won any more.</summary>
    public bool IsFail;
    /// <summary>Result of the story, or null while the story goes on. Doesn't change afterwards.</summary>
    public bool? Won { get; private set; }

    internal Camera Camera => Nearest<World>()!.Camera;

    /// <summary>Plays a scream after a second.</summary>
    protected void Scream() => After(1, static () => AudioManager.Instance.PlaySound("small_game_scream"));

    protected override void OnUpdate() => StoryPhysics.Move(Clock.Passed, Touched);

    static void Touched(Solid who, Solid what, bool begins)
    {
        if (who.Node is ForceBreak block && what.Node is StickControl stick) block.OnTouched(stick, begins);
        if (begins) Contacts.Handle(who, what);
    }

    protected override void OnLateUpdate()
    {
        if (Won == null && Outcome is { } won) End(won);
    }

    /// <summary>Ends the story and shows the result. Further calls have no effect.</summary>
    internal void End(bool won)
    {
        if (Won != null) return;
        Won = won;
        foreach (var hero in Heroes)
        {
            hero.Animate(won ? "happy" : "fear");
            Show(won ? "story-joy" : "story-shock", hero.Head);
        }
        After(UntilResult, () =>
        {
            if (won) PanelHelper.ShowPanel<SmallGameWinWindow>(); else PanelHelper.ShowPanel<SmallGameFailWindow>();
        });
    }

    internal void Show(string effect, Vector2 place, string sound = "")
    {
        var shown = new Effect(effect) { Position = place, Order = 10 };
        Add(shown);
        shown.Destroy(after: 2);
        if (sound != "") AudioManager.Instance.PlaySound(sound);
    }
}
