using System.Numerics;
namespace Cubegrove.Game.Board;

/// <summary>A rocket of two cells that is charged by cubes of its colour. It shows a power bar and the number of missing units.</summary>
public sealed class BigRocketElement : BoardElementBase
{
    /// <summary>Half the height of the bar, and its distance behind the centre of the rocket, in pixels of the drawing.</summary>
    const float WindowHeight = 52, WindowBehind = 13;

    readonly Sprite rocket = new(), bar = new();
    readonly Node window = new();
    readonly Text missing = new(Styles.Label(Violet, Normal));
    int needed = -1;

    public BigRocketElement()
    {
        var sign = new Sheet { Scale = new(.0078f) };
        mSpriteGroup.Add(rocket.Add(window.Add(bar), sign.Add(missing)));
    }

    protected override bool IsMasked => false;

    Vector2 Ahead => mData.direction.Ahead;
    Vector2 Middle => Vector2.Abs(Ahead) * GamePlay.Scale_X / 2;

    protected override void OnRefresh()
    {
        if (needed < 0) Build();
        var part = needed > 0 ? Math.Clamp((float)mData.power / needed, 0, 1) : 1;
        bar.Size = new Vector2(40, 12 + 2 * WindowHeight * part) * Unit;
        bar.Position = new(0, (part - 1) * WindowHeight / 2 * Unit);
        bar.Active = part > 0;
        missing.Show(Math.Max(0, needed - mData.power));
        if (mData.power > 0) Spring(silent: true);
    }

    void Build()
    {
        needed = mData.layers + mData.power;
        (rocket.Image, bar.Image) = ($"board/big-rocket-{mData.direction}-{mData.color}", $"board/power-{mData.color}");
        mSpriteGroup.Position += Middle;
        (window.Position, window.Turn) = (-WindowBehind * Unit * Ahead, float.RadiansToDegrees(MathF.Atan2(-Ahead.X, Ahead.Y)));
        missing.Parent!.Position = window.Position;
    }

    /// <summary>Returns the centre of the rocket, to which power flies and from which the rocket starts.</summary>
    public override Vector2 GetSlotWorldPosition(int slot) => mData.GetLocalPosition() + Middle;

    /// <summary>Does nothing, since a rocket can't be tapped.</summary>
    public override void PlayTap() { }

    /// <summary>Sways slowly, or trembles if the rocket is charged.</summary>
    protected override void AnimateIdle(float time)
    {
        var isCharged = mData.layers < 1;
        rocket.Turn = isCharged ? 2.5f * MathF.Sin(time * 30) : .8f * MathF.Sin(time * 1.7f);
    }
}
