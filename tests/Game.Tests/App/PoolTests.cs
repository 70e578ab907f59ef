using Cubegrove.Engine.Effects;
namespace Cubegrove.Game.Tests.App;

public sealed class PoolTests : IDisposable
{
    static readonly Template Thing = new("thing", () => new Node());

    readonly TestGame game = TestGame.Start();
    readonly Space space = new(.01f);

    public PoolTests() => game.Screen.Add(space);

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_recycled_copy_is_used_again_unless_it_was_destroyed()
    {
        Thing.CreatePool();
        var first = Thing.Spawn(space, new(3, 4), 90);
        first.Recycle();
        Assert.False(first.Active);

        Assert.Same(first, Thing.Spawn(space));
        Assert.Equal((default, 0), (first.Position, first.Turn));

        first.Recycle();
        first.Recycle();                                     // recycled twice: no longer in the pool
        Assert.True(first.Destroyed);
        Assert.NotSame(first, Thing.Spawn(space));
    }

    [Fact]
    public void Recycling_a_copy_without_a_pool_destroys_it()
    {
        var copy = Thing.Spawn(space);

        copy.Recycle();

        Assert.True(copy.Destroyed);
    }

    [Fact]
    public void A_delayed_recycling_is_cancelled_when_the_copy_was_recycled_before()
    {
        Thing.CreatePool();
        var copy = Thing.Spawn(space);
        DelayedRecycle.GetOrAdd(copy).RecycleAfter(1);
        game.Step(30);
        copy.Recycle();
        Thing.Spawn(space);

        game.Step(60);
        Assert.True(copy.Active);

        DelayedRecycle.GetOrAdd(copy).RecycleAfter(1);
        game.Step(61);
        Assert.False(copy.Active);
    }

    [Fact]
    public void An_effect_is_recycled_after_its_time_and_used_again()
    {
        var manager = ParticleMgr.Instance;
        var first = manager.PlayAtPos(new(1, 2), space, "cube", 1, 2, EColorType.red);
        Assert.Equal(ParticleMgr.LightOf(EColorType.red), ((Effect)first!).Tint);
        game.Step(65);
        Assert.False(first.Active);

        Assert.Same(first, manager.PlayAtPos(default, space, "cube", 0, 2));
        game.Step(600);
        Assert.True(first.Active);                           // played without a time limit

        space.Destroy();
        game.Step();
        manager.PlayAtPos(default, game.Screen, "cube", 1, 2);
        game.Step(65);
        Assert.Equal(1, manager.CountWaiting);
    }

    sealed class Counting(List<string> calls, string name, Action? act = null) : IUpdatable
    {
        public void OnUpdate()
        {
            calls.Add(name);
            act?.Invoke();
        }
    }

    [Fact]
    public void Update_listeners_can_be_added_and_removed_during_an_update()
    {
        var calls = new List<string>();
        var manager = UpdateManager.Instance;
        Counting last = new(calls, "last");
        manager.Add(last, 9);
        manager.Add(last, 4);
        manager.Add(new Counting(calls, "fails", () => throw new InvalidOperationException("no")), 2);
        manager.Add(new Counting(calls, "first", () =>
        {
            if (calls.Count > 3) manager.Remove(last);
        }), -1);
        game.Step();

        game.Step(3);

        Assert.Equal(["first", "fails", "last", "first", "fails", "first", "fails"], calls);
        Assert.StartsWith("UpdateManager.Update failed\nno\n", game.Lines[0]);
    }
}
