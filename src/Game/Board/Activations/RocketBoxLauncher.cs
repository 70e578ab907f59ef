using Cubegrove.Engine.Effects;
namespace Cubegrove.Game.Board;

/// <summary>
/// Three rockets with a burning fuse, which appear when a rocket box is destroyed. <see cref="RocketBoxWindow"/> then shows their flight.
/// </summary>
public sealed class RocketBoxLauncher : Activation
{
    const float Fuse = .46f, Spacing = .22f;

    readonly Sprite[] rockets = [Rocket(1, -Spacing, 8), Rocket(2, 0, 0), Rocket(3, Spacing, -8)];

    static Sprite Rocket(int number, float x, float turn) => new($"board/firework-{number}") { Position = new(x, 0), Turn = turn };

    public void Launch(int x, int y)
    {
        Add(rockets);
        Show(new Effect("fuse"));
        Board.SetCellsLocked([new(x, y)], release: false);
        PlaySound("sound_blasting_fuse");
        new Sequence(this)
            .Append(ScaleTo(1.25f, Fuse / 2).Ease(Ease.OutBack))
            .Join(this.ShakeTurn(Fuse, 10, vibrato: 20, fades: false));
        After(Fuse, () =>
        {
            PlaySound("sound_rocket_launch");
            Board.SetCellsLocked([new(x, y)], release: true);
            RocketBoxWindow.Instance?.LaunchRockets(rockets.Select(rocket => Position + Scale * rocket.Position));
            Destroy();
        });
    }
}
