using Cubegrove.Game.Player;
namespace Cubegrove.Game.Events;

/// <summary>Task of one day of the week.</summary>
/// <param name="Kind">What the player has to make, save or win.</param>
/// <param name="Name">Name of the task in the keys of its texts and the names of its pictures.</param>
/// <param name="Targets">Counts to reach. Each gives one item of the prize.</param>
public sealed record EveryDayActivityTask(DayOfWeek Weekday, CollectTipKind Kind, string Name, int[] Targets, PrizeKind Prize)
{
    /// <summary>All tasks. The index of a task is saved, so their order must not change.</summary>
    public static readonly IReadOnlyList<EveryDayActivityTask> All =
    [
        new(DayOfWeek.Monday, CollectTipKind.rocket, "rocket", [3, 10, 25], PrizeKind.prop_RandomPosRocket),
        new(DayOfWeek.Tuesday, CollectTipKind.bomb, "bomb", [3, 10, 25], PrizeKind.prop_RandomPosBomb),
        new(DayOfWeek.Wednesday, CollectTipKind.mvoes, "moves", [3, 10, 25], PrizeKind.prop_RandomPosBall),
        new(DayOfWeek.Thursday, CollectTipKind.rocket_Bomb, "rocket_bomb", [2, 4, 6], PrizeKind.live),
        new(DayOfWeek.Friday, CollectTipKind.star_3, "3_star", [2, 4, 6], PrizeKind.prop_RandomPosRocket),
        new(DayOfWeek.Saturday, CollectTipKind.colorBall_Rocket, "ball_rocket", [2, 4, 6], PrizeKind.prop_RandomPosBomb),
        new(DayOfWeek.Sunday, CollectTipKind.doubleBall, "ball_ball", [1, 3, 5], PrizeKind.prop_RandomPosBall),
    ];

    public string Title => $"everyday_{Name}_title";
    public string Desc => $"everyday_{Name}_desc";
    /// <summary>Picture of the task.</summary>
    public string Sign => $"daily/sign-{PictureName}";
    /// <summary>Picture of the task on a calendar page.</summary>
    public string Page => $"daily/day-{PictureName}";
    string PictureName => Name.Replace('_', '-');
}
