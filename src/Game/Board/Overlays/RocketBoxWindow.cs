using System.Numerics;
namespace Cubegrove.Game.Board;

/// <summary>Shows the rockets from a rocket box. Each hits a cell that helps to reach a goal.</summary>
public sealed class RocketBoxWindow : BoardOverlay
{
    public static RocketBoxWindow? Instance => RunningGame.Find<RocketBoxWindow>();

    /// <param name="places">Start positions in board units.</param>
    public void LaunchRockets(IEnumerable<Vector2> places)
    {
        foreach (var (number, place) in places.Index())
        {
            var up = new Vector2(Dice.Game.Between(-60, 60), 200 + Dice.Game.Between(-20, 20));
            var rocket = Launch(new RocketBoxMissileObj($"board/firework-{number + 1}", ToOverlay(place), up));
            rocket.After(.3f, () => Aim(rocket));
        }
    }

    void Aim(RocketBoxMissileObj rocket)
    {
        if (PickTarget(rocket) is { } target) rocket.FlyTo(ToOverlay(target.position), () => Explode(target));
        else
        {
            rocket.Destroy();
            Log.InEditor("仅在编辑器下输出，火箭，获取不到目标位置");
        }
    }

    /// <summary>Returns a random target, if possible a different one for each rocket. Returns null if there are no targets.</summary>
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

    /// <summary>Returns as many targets as a goal needs items. For gold, which is optional, returns all targets.</summary>
    static List<LauncherTarget> TargetsOf(LevelTarget goal)
    {
        var count = goal.itemType == EItemType.gold_element ? 100 : goal.required - goal.collected;
        return LauncherTargetPicker.PickTargets(goal.itemType, goal.color, count);
    }

    static void Explode(LauncherTarget target)
    {
        Board.HitCell(target.x, target.y);
        Board.PlayEffect("firework", target.position);
        AudioManager.Instance.PlaySound("sound_rocket_explode");
    }
}
