using System.Numerics;
using Cubegrove.Engine.Effects;
namespace Cubegrove.Game.MiniGames;

/// <summary>Base of the things in a story, such as stones and fires.</summary>
public abstract class Thing : Node
{
    /// <param name="height">Height of a rectangular body. The body is round if this is NaN.</param>
    protected Thing(
        Vector2 at, string picture, float width, SolidLayer layer = SolidLayer.Plain, bool falls = true, float height = float.NaN)
    {
        Position = at;
        Add(new Sprite(picture));
        var isRound = float.IsNaN(height);
        Attach(new Solid(layer, new(width, isRound ? width : height)) { IsRound = isRound, Falls = falls, IsSensor = !falls });
    }

    /// <summary>Plays an effect and a sound where the thing stands.</summary>
    public void Show(string effect, string sound = "") => Nearest<Story>()!.Show(effect, Position, sound);
}

/// <summary>
/// Stone that removes wolves and fires that it hits. If it hits the dog, the story is lost, unless it has fallen into water before.
/// </summary>
public sealed class Stone(Vector2 at) : Thing(at, "stories/stone", 1.1f)
{
    public bool IsHarmless { get; private set; }

    public void Hit(Dog? dog)
    {
        if (IsHarmless) return;
        Log.InEditor("仅在编辑器输出，石头砸到了 SmallGameDog，失败");
        dog?.Fail();
    }

    public void Crush(Node other)
    {
        Log.InEditor("仅在编辑器输出，石头砸到了 SmallGameFail");
        Show("story-bonk", "small_game_bonk");
        other.Destroy();
    }

    public void Sink()
    {
        if (IsHarmless) return;
        Log.InEditor("仅在编辑器输出，石头砸到了 SmallGameWater，石头 mActive = false 石头失效了");
        IsHarmless = true;
        Show("story-water", "small_game_fallToWater");
    }
}

/// <summary>Fire extinguisher, which puts out a fire when it falls into it.</summary>
public sealed class FireExtinguisher(Vector2 at) : Thing(at, "stories/extinguisher", .8f);

/// <summary>Barrel of oil. The story is lost when it falls into a fire.</summary>
public sealed class OilBarrel(Vector2 at) : Thing(at, "stories/barrel", .9f);

/// <summary>Campfire. Making the node inactive puts out the fire; smoking logs remain.</summary>
public sealed class Fire : Thing
{
    public Fire(Vector2 at) : base(at, "stories/logs", 1, SolidLayer.SmallGameFail, falls: false, height: .8f) =>
        Add(new Effect("story-fire"));

    protected override void OnHidden()
    {
        if (!Destroyed) Parent!.Add(new Sprite("stories/embers") { Position = Position });
    }
}
