using System.Numerics;
using Cubegrove.Engine.Effects;
namespace Cubegrove.Game.Board;

/// <summary>The Ferris wheel, a booster that marks all cubes of a colour one after the other and then removes them together.</summary>
public sealed class FerrisWheelPropEffect : Activation
{
    const float SecondsPerMarker = .02f;

    /// <param name="becomes">Kind of piece into which the cubes turn, or none to remove them.</param>
    public void Play(EItemType becomes, EColorType colour, float delay) => Run(RunMain(becomes, colour, delay));

    IEnumerator<Wait> RunMain(EItemType becomes, EColorType colour, float delay)
    {
        yield return Wait.Seconds(delay);
        Vibrate(ShakeKind.small);
        var wheel = ShowWheel();
        PlaySound("sound_UI_daoju_ball");
        var cubes = Board.FindCubesOfColor(colour, includeCovered: false, includeChained: true);
        GridPoint[] targets = [.. cubes.Select(static cube => cube.Place)];
        Dice.Game.Shuffle(targets);
        yield return Wait.Seconds(.25f);

        foreach (var cell in targets)
        {
            Add(new FerrisWheelPieceMover(cell, CentreOf(cell.x, cell.y) - Position));
            yield return Wait.Seconds(SecondsPerMarker);
        }
        yield return Wait.Seconds(1);

        wheel.Destroy();
        foreach (var cell in targets)
            Board.DamageChainsAt(cell.x, cell.y, becomes, colour, activatable: false, countGoals: true);
        Show(new Effect("cube") { Tint = ParticleMgr.LightOf(colour), Scale = new(2) });
        PlaySound("sound_jichuxiaochu");
        yield return Wait.Seconds(.3f);

        Board.RemoveBusy();
        Board.RemoveSettleHold();
        Destroy(after: 1);
    }

    /// <summary>Adds the picture of the wheel, which turns.</summary>
    Node ShowWheel()
    {
        Sprite wheel = new("board/ferris-wheel"), cabins = new("board/ferris-cabins");
        var all = new Node { Scale = new(.3f) };
        all.Add(new Effect("wheel-light"), wheel, cabins);
        Add(all);
        all.ScaleTo(1, .3f).Ease(Ease.OutBack);
        cabins.TurnBy(-360, 2).Ease(Ease.Linear).Loop();
        return all;
    }
}

/// <summary>A light that flies to a cube and marks it until the cube is removed.</summary>
sealed class FerrisWheelPieceMover : Node
{
    readonly GridPoint cell;
    readonly Effect light = new("marker");

    public FerrisWheelPieceMover(GridPoint cell, Vector2 to)
    {
        this.cell = cell;
        Add(light);
        light.MoveTo(to, .2f).Then(OnArrived);
    }

    void OnArrived()
    {
        GamePlay.Instance!.ShakePieceAt(cell.x, cell.y);
        light.Stop();
        Add(new Effect("marked") { Position = light.Position });
    }

    /// <summary>Removes the mark when its cube is removed. As a late update, this happens in the same step.</summary>
    protected override void OnLateUpdate()
    {
        if (!GamePlay.Instance!.HasPieceAt(cell.x, cell.y)) Destroy();
    }
}
