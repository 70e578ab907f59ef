using static Cubegrove.Game.MiniGames.SolidLayer;
namespace Cubegrove.Game.MiniGames;

/// <summary>Table of what happens when two things or actors in a story touch each other.</summary>
static class Contacts
{
    /// <summary>Kind of contact: two solids that stop each other, or two of which one can pass through the other.</summary>
    [Flags]
    enum Touch { Bump = 1, Overlap = 2, Either = 3 }

    sealed record Contact(Func<Node, bool> IsWho, SolidLayer What, Touch How, Action<Node, Node> Then);

    static Contact When<T>(SolidLayer meets, Touch how, Action<T, Node> then) where T : Node =>
        new(static node => node is T, meets, how, (who, what) => then((T)who, what));

    /// <summary>All reactions. The Chinese texts are written to the log.</summary>
    static readonly Contact[] Table =
    [
        When<Dog>(SmallGameFail, Touch.Either, static (dog, _) => dog.Fail()),
        When<Wolf>(SmallGameFail, Touch.Either, static (wolf, _) => wolf.Stop(log: "狼，失败")),
        When<Wolf>(SmallGameDog, Touch.Either, static (wolf, _) => wolf.Stop(log: "狼，结束")),
        When<Prowler>(SmallGameFail, Touch.Either, static (wolf, _) => wolf.Stop(log: "狼，失败")),
        When<Prowler>(SmallGameDog, Touch.Either, static (wolf, _) => wolf.Stop(log: "狼，结束")),
        When<Prowler>(SmallGameDog, Touch.Overlap, static (wolf, _) => wolf.Nearest<Story>()!.HasFailed = true),
        When<Stone>(SmallGameDog, Touch.Bump, static (stone, dog) => stone.Hit(dog as Dog)),
        When<Stone>(SmallGameFail, Touch.Overlap, static (stone, other) => stone.Crush(other)),
        When<Stone>(SmallGameWater, Touch.Overlap, static (stone, _) => stone.Sink()),
        When<FireExtinguisher>(SmallGameFail, Touch.Either, static (extinguisher, fire) =>
        {
            extinguisher.Show("story-foam", "small_game_fireExtinguisher");
            extinguisher.Active = fire.Active = false;
        }),
        When<OilBarrel>(SmallGameFail, Touch.Either, static (barrel, _) =>
        {
            barrel.Show("story-explosion", "small_game_explode");
            barrel.Nearest<Story>()!.End(won: false);
        }),
        When<SlidingStick>(StickBlock, Touch.Either, static (stick, _) => stick.SendBack()),
    ];

    /// <summary>Called twice when two solids begin to touch: once with each of them as "who".</summary>
    public static void Handle(Solid who, Solid what)
    {
        var how = who.IsSensor || what.IsSensor ? Touch.Overlap : Touch.Bump;
        foreach (var contact in Table)
        {
            var matches = contact.What == what.Layer && contact.How.HasFlag(how) && contact.IsWho(who.Node);
            if (matches && who.Shown && what.Shown) contact.Then(who.Node, what.Node);
        }
    }
}
