using System.Numerics;
using Cubegrove.Engine.Effects;
namespace Cubegrove.Game.Board;

/// <summary>What is left of a rocket box: three rockets with a burning fuse. Their cell keeps the board from coming to rest until they fly.</summary>
public sealed class RocketBoxLauncher : Activation
{
    const float Fuse = .46f, Apart = .22f;

    readonly Sprite[] rockets = [.. Enumerable.Range(0, 3).Select(static number => new Sprite($"board/firework-{number + 1}") { Position = new((number - 1) * Apart, number == 1 ? .06f : 0), Turn = (1 - number) * 8 })];

    public void Launch(int x, int y)
    {
        Add(rockets);
        Show(new Effect("fuse"));
        Board.SetCellsLocked([new(x, y)], release: false);
        PlaySound("sound_blasting_fuse");
        new Sequence(this).Append(ScaleTo(1.25f, Fuse / 2).Ease(Ease.OutBack)).Join(this.ShakeTurn(Fuse, 10, vibrato: 20, fades: false));
        After(Fuse, () =>
        {
            PlaySound("sound_rocket_launch");
            Board.SetCellsLocked([new(x, y)], release: true);
            RocketBoxWindow.Instance?.LaunchRockets(rockets.Select(rocket => Position + Scale * rocket.Position));
            Destroy();
        });
    }
}
