using System.Numerics;
using Cubegrove.Engine.Effects;
namespace Cubegrove.Game.MiniGames;

/// <summary>A little story that is told with sticks. Whoever writes one says what is in it, and when it ends.</summary>
public abstract class Story : Node
{
    /// <summary>Long enough to see who laughs and who trembles.</summary>
    const float UntilResult = 1.2f;

    internal readonly Bodies Bodies = new();

    /// <summary>The picture far behind the story.</summary>
    public abstract string Country { get; }
    /// <summary>Where the camera looks first, and where the story begins.</summary>
    public abstract (Vector2 First, Vector2 Then) Sights { get; }
    /// <summary>True once it is won, false once it is lost. Asked at the end of each step.</summary>
    protected abstract bool? Outcome { get; }
    protected abstract IEnumerable<StoryActor> Heroes { get; }

    /// <summary>How many sticks are moving.</summary>
    internal int Busy;
    /// <summary>The camera still looks round.</summary>
    internal bool IsLookingRound = true;
    /// <summary>Yes, while nobody may start: something moves, or the camera looks round.</summary>
    public bool IsInputBlocked => IsLookingRound || Busy > 0;

    /// <summary>Something has happened that cannot be mended.</summary>
    public bool IsFail;
    /// <summary>The first result holds.</summary>
    public bool? Won { get; private set; }

    internal Camera Camera => Nearest<World>()!.Camera;

    /// <summary>Somebody is afraid of what comes.</summary>
    protected void Scream() => After(1, static () => AudioManager.Instance.PlaySound("small_game_scream"));

    protected override void OnUpdate() => Bodies.Move(Clock.Passed, Touched);

    static void Touched(Solid who, Solid what, bool begins)
    {
        if (who.Node is ForceBreak block && what.Node is StickControl stick) block.OnTouched(stick, begins);
        if (begins) Contacts.Tell(who, what);
    }

    protected override void OnLateUpdate()
    {
        if (Won == null && Outcome is { } won) End(won);
    }

    /// <summary>Does nothing once it has ended.</summary>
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
