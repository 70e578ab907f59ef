using System.Numerics;
namespace Cubegrove.Game.Board;

/// <summary>The rockets of a rocket box: each looks for something that the goals still need, and hits it.</summary>
public sealed class RocketBoxWindow : BoardOverlay
{
    public static RocketBoxWindow? Instance => RunningGame.Find<RocketBoxWindow>();

    /// <param name="places">Where on the board they start.</param>
    public void LaunchRockets(IEnumerable<Vector2> places)
    {
        foreach (var (number, place) in places.Index())
        {
            var up = new Vector2(Dice.Game.Between(-60, 60), 200 + Dice.Game.Between(-20, 20));
            var rocket = Launch(new RocketBoxMissileObj($"board/firework-{number + 1}", PointOf(place), up));
            rocket.After(.3f, () => Aim(rocket));
        }
    }

    void Aim(RocketBoxMissileObj rocket)
    {
        if (PickTarget(rocket) is { } target) rocket.FlyTo(PointOf(target.position), () => Explode(target));
        else
        {
            rocket.Destroy();
            Log.InEditor("仅在编辑器下输出，火箭，获取不到目标位置");
        }
    }

    /// <summary>One that no other rocket flies to; if all are taken, one of them all the same.</summary>
    LauncherTarget? PickTarget(RocketBoxMissileObj rocket)
    {
        LauncherTarget[] targets = [.. Board.mTargetList.SelectMany(TargetsOf)];
        if (targets.Length == 0) targets = [.. LauncherTargetPicker.PickTargets(EItemType.cube, EColorType.autoMax, 1)];
        if (targets.Length == 0) return null;
        Dice.Game.Shuffle(targets);
        foreach (var target in targets)
        {
            if (IsTargetTaken(new(target.x, target.y))) continue;
            rocket.Target = new(target.x, target.y);
            return target;
        }
        return targets[0];
    }

    /// <summary>The targets that serve a goal. Of gold it takes all that there are.</summary>
    static List<LauncherTarget> TargetsOf(LevelTarget goal) =>
        LauncherTargetPicker.PickTargets(goal.itemType, goal.color, goal.itemType == EItemType.gold_element ? 100 : goal.required - goal.collected);

    static void Explode(LauncherTarget target)
    {
        Board.HitCell(target.x, target.y);
        Board.PlayEffect("firework", target.position);
        AudioManager.Instance.PlaySound("sound_rocket_explode");
    }
}
