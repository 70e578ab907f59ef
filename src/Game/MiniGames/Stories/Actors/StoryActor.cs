using System.Numerics;
using Cubegrove.Engine.Figures;
namespace Cubegrove.Game.MiniGames;

/// <summary>Base of all figures in a story. The position of a figure is the ground below it.</summary>
public abstract class StoryActor : Node
{
    const float BodyHeight = 1.3f, BodyWidth = .7f, FigureScale = 1.2f;

    readonly Figure mAnimationObj;

    /// <param name="skin">Name of a skin of the figure "hound".</param>
    protected StoryActor(string skin)
    {
        Add(new Sprite("actor/shadow") { Size = new(1.2f, .24f) }, mAnimationObj = new("hound") { Skin = skin, Scale = new(FigureScale) });
        Animate("fear");
    }

    public bool LooksLeft { set => mAnimationObj.Scale = new(value ? -FigureScale : FigureScale, FigureScale); }

    public Vector2 Head => Position + new Vector2(0, BodyHeight);

    /// <summary>Current animation, which repeats: "walk", "fear", "happy" or "idle".</summary>
    public string Does => mAnimationObj.CurrentAnimation;

    /// <summary>Adds the actor's body to the physics of the story.</summary>
    protected void AttachBody(SolidLayer layer, bool isSensor = false) =>
        Attach(new Solid(layer, new(BodyWidth, BodyHeight)) { Offset = new(0, BodyHeight / 2), IsSensor = isSensor });

    public void Animate(string movement, float speed = 1)
    {
        mAnimationObj.Play(movement, loops: true);
        mAnimationObj.Speed = speed;
    }
}
