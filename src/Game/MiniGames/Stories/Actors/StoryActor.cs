using System.Numerics;
using Cubegrove.Engine.Figures;
namespace Cubegrove.Game.MiniGames;

/// <summary>Somebody in a story. His position is the ground below him.</summary>
public abstract class StoryActor : Node
{
    const float High = 1.3f, Broad = .7f, Larger = 1.2f;

    readonly Figure mAnimationObj;

    /// <param name="skin">A dress of the figure "hound".</param>
    protected StoryActor(string skin)
    {
        Add(new Sprite("actor/shadow") { Size = new(1.2f, .24f) }, mAnimationObj = new("hound") { Skin = skin, Scale = new(Larger) });
        Animate("fear");
    }

    public bool LooksLeft { set => mAnimationObj.Scale = new(value ? -Larger : Larger, Larger); }

    public Vector2 Head => Position + new Vector2(0, High);

    /// <summary>What he does now, over and over: "walk", "fear", "happy" or "idle".</summary>
    public string Does => mAnimationObj.Does;

    /// <summary>What others can touch of him.</summary>
    protected void AttachBody(SolidLayer layer, bool isAir = false) => Attach(new Solid(layer, new(Broad, High)) { Middle = new(0, High / 2), IsAir = isAir });

    public void Animate(string movement, float speed = 1)
    {
        mAnimationObj.Play(movement, loops: true);
        mAnimationObj.Speed = speed;
    }
}
