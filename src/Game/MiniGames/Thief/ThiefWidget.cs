using System.Numerics;
using Cubegrove.Engine.Figures;
namespace Cubegrove.Game.MiniGames;

/// <summary>The thief on the map. While running he sometimes looks back or stumbles.</summary>
public sealed class ThiefWidget : Node
{
    const float StartDelay = .5f, Speed = 200, Size = .9f;
    /// <summary>Distance above the middle of a level, so that the thief doesn't hide its number.</summary>
    const float AboveNumber = 20;
    /// <summary>Number of places after which the thief looks back or stumbles.</summary>
    const int PlacesBetweenMishaps = 3;

    static readonly string[] Mishaps = ["look", "stumble"];

    readonly Figure mThiefObj = new("thief") { Position = new(0, AboveNumber), Scale = new(Size) };
    Sequence? run;

    public ThiefWidget() => Add(mThiefObj);

    protected override void OnShown() => mThiefObj.Play("idle", loops: true);

    /// <summary>
    /// Runs from the current position to one place after the other. If the thief
    /// is still running, the old path is dropped, and its callback isn't called.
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
