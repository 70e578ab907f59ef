using System.Numerics;
using Cubegrove.Engine.Figures;
namespace Cubegrove.Game.MiniGames;

/// <summary>The thief on the map. While running, he looks back or stumbles now and then.</summary>
public sealed class ThiefWidget : Node
{
    const float StartDelay = .5f, Speed = 200, Size = .9f;
    /// <summary>Height above the middle of a level, so that its number can be read.</summary>
    const float AboveNumber = 20;
    /// <summary>Number of places between two interruptions of the run.</summary>
    const int PlacesBetweenMishaps = 3;

    static readonly string[] Mishaps = ["look", "stumble"];

    readonly Figure mThiefObj = new("thief") { Position = new(0, AboveNumber), Scale = new(Size) };
    Sequence? run;

    public ThiefWidget() => Add(mThiefObj);

    protected override void OnShown() => mThiefObj.Play("idle", loops: true);

    /// <summary>
    /// Runs from the current position to each of the given places. A new path replaces the last one, whose callback isn't called
    /// any more.
    /// </summary>
    public void RunAlongPath(IReadOnlyList<Vector2> places, Action? done = null)
    {
        run?.Kill();
        run = new Sequence(this).Pause(StartDelay).Call(() => mThiefObj.Play("run", loops: true));
        var from = Position;
        LookTo(places[0]);
        foreach (var (i, to) in places.Index())
        {
            var seconds = Vector2.Distance(from, to) / Speed;
            run.Call(() => LookTo(to)).Append(MoveTo(to, seconds).Ease(Ease.Linear));
            if (i % PlacesBetweenMishaps == PlacesBetweenMishaps - 1 && i < places.Count - 1)
                run.Call(() => PlayMishap(Mishaps[i / PlacesBetweenMishaps % Mishaps.Length]));
            from = to;
        }
        run.Then(() =>
        {
            mThiefObj.Play("idle", loops: true);
            done?.Invoke();
        });
    }

    void LookTo(Vector2 place) => mThiefObj.Scale.X = place.X < Position.X ? -Size : Size;

    void PlayMishap(string how)
    {
        mThiefObj.Play(how);
        mThiefObj.Queue("run", loops: true);
    }
}
