using System.Numerics;
using Cubegrove.Engine.Effects;
namespace Cubegrove.Game.MiniGames;

/// <summary>
/// Base of the stories, small games in which the player moves sticks to rescue
/// somebody. Derived classes build the scene, and decide when the story ends.
/// </summary>
public abstract class Story : Node
{
    /// <summary>Seconds until the window with the result opens. The actors react to the result in the meantime.</summary>
    const float SecondsUntilResult = 1.2f;

    internal readonly StoryPhysics Physics = new();

    /// <summary>Name of the background picture.</summary>
    public abstract string Background { get; }
    /// <summary>First positions of the camera: it shows the end of the road, and then moves to the start.</summary>
    public abstract (Vector2 First, Vector2 Then) CameraPositions { get; }
    /// <summary>True if the story is won, false if it is lost, and null while it goes on. Checked in every frame.</summary>
    protected abstract bool? Outcome { get; }
    /// <summary>Actors that show joy or fear at the end.</summary>
    protected abstract IEnumerable<StoryActor> Heroes { get; }

    /// <summary>Number of sticks that are moving.</summary>
    internal int MovingSticks;
    /// <summary>True until the camera has moved to the start.</summary>
    internal bool IsIntroRunning = true;
    /// <summary>
    /// True until the camera has moved to the start, and while a stick moves. Meanwhile actors wait, and sticks with a ring can't be moved.
    /// </summary>
    public bool IsInputBlocked => IsIntroRunning || MovingSticks > 0;

    /// <summary>Set when something happens after which the story is lost.</summary>
    public bool HasFailed;
    /// <summary>Result of the story; null while the story goes on.</summary>
    public bool? Won { get; private set; }

    internal Camera Camera => Nearest<World>()!.Camera;

    /// <summary>Plays a scream after a second.</summary>
    protected void Scream() => After(1, static () => AudioManager.Instance.PlaySound("small_game_scream"));

    protected override void OnUpdate() => Physics.Move(Clock.Passed, OnTouch);

    static void OnTouch(Solid who, Solid what, bool begins)
    {
        if (who.Node is ForceBreak block && what.Node is StickControl stick) block.OnTouched(stick, begins);
        if (begins) Contacts.Handle(who, what);
    }

    protected override void OnLateUpdate()
    {
        if (Won == null && Outcome is { } won) End(won);
    }

    /// <summary>Ends the story and shows the result. Only the first call has an effect.</summary>
    internal void End(bool won)
    {
        if (Won != null) return;
        Won = won;
        if (won) SmallGameManager.Instance.CompleteCurrent();
        foreach (var hero in Heroes)
        {
            hero.Animate(won ? "happy" : "fear");
            Show(won ? "story-joy" : "story-shock", hero.Head);
        }
        After(SecondsUntilResult, () =>
        {
            if (LoadingWindow.mIsLoading) return;            // the player is leaving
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
