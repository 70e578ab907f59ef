using System.Numerics;
using Cubegrove.Engine.Figures;
namespace Cubegrove.Game.MiniGames;

/// <summary>The thief on the map. On his way he looks back now and then, or falls over his own feet.</summary>
public sealed class ThiefWidget : Node
{
    const float Waits = .5f, Speed = 200, Size = .9f;
    /// <summary>He stands on a level's upper edge: its number can be read.</summary>
    const float AboveNumber = 20;
    /// <summary>At every third place.</summary>
    const int Between = 3;

    static readonly string[] Mishaps = ["look", "stumble"];

    readonly Figure mThiefObj = new("thief") { Position = new(0, AboveNumber), Scale = new(Size) };
    Sequence? run;

    public ThiefWidget() => Add(mThiefObj);

    protected override void OnShown() => mThiefObj.Play("idle", loops: true);

    /// <summary>From where he is to each of these places. A new way takes the place of the last one, also for whoever waits at its end.</summary>
    public void RunAlongPath(IReadOnlyList<Vector2> places, Action? done = null)
    {
        run?.Kill();
        run = new Sequence(this).Pause(Waits).Call(() => mThiefObj.Play("run", loops: true));
        var from = Position;
        LookTo(places[0]);
        foreach (var (i, to) in places.Index())
        {
            run.Call(() => LookTo(to)).Append(MoveTo(to, Vector2.Distance(from, to) / Speed).Ease(Ease.Linear));
            if (i % Between == Between - 1 && i < places.Count - 1) run.Call(() => Falter(Mishaps[i / Between % Mishaps.Length]));
            from = to;
        }
        run.Then(() =>
        {
            mThiefObj.Play("idle", loops: true);
            done?.Invoke();
        });
    }

    void LookTo(Vector2 place) => mThiefObj.Scale.X = place.X < Position.X ? -Size : Size;

    void Falter(string how)
    {
        mThiefObj.Play(how);
        mThiefObj.Queue("run", loops: true);
    }
}
