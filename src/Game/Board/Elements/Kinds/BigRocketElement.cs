using System.Numerics;
namespace Cubegrove.Game.Board;

/// <summary>
/// A rocket that covers two cells and gets power from removed cubes of its colour. It shows its power as a bar, and the number of missing
/// units.
/// </summary>
public sealed class BigRocketElement : BoardElementBase
{
    /// <summary>Half the height of the full bar, in pixels of the drawing.</summary>
    const float HalfBarHeight = 52;
    /// <summary>Distance of the bar from the centre of the rocket towards its tail, in pixels of the drawing.</summary>
    const float BarOffset = 13;

    readonly Sprite rocket = new(), bar = new();
    readonly Node barPlace = new();
    readonly Text missing = new(Styles.Label(Violet, Normal));
    /// <summary>Number of units with which the rocket is fully charged, or −1 before the first refresh.</summary>
    int capacity = -1;

    public BigRocketElement()
    {
        var sign = new Sheet { Scale = new(.0078f) };
        mSpriteGroup.Add(rocket.Add(barPlace.Add(bar), sign.Add(missing)));
    }

    protected override bool IsMasked => false;

    Vector2 Direction => mData.direction.UnitVector;
    /// <summary>Position of the rocket's centre, relative to the centre of its first cell.</summary>
    Vector2 Middle => Vector2.Abs(Direction) * GamePlay.Scale_X / 2;

    protected override void OnRefresh()
    {
        if (capacity < 0) Build();
        var charge = capacity > 0 ? Math.Clamp((float)mData.power / capacity, 0, 1) : 1;
        bar.Size = new Vector2(40, 12 + 2 * HalfBarHeight * charge) * Unit;
        bar.Position = new(0, (charge - 1) * HalfBarHeight / 2 * Unit);
        bar.Active = charge > 0;
        missing.Show(Math.Max(0, capacity - mData.power));
        if (mData.power > 0) PlaySqueeze(silent: true);
    }

    void Build()
    {
        capacity = mData.layers + mData.power;
        (rocket.Image, bar.Image) = ($"board/big-rocket-{mData.direction}-{mData.color}", $"board/power-{mData.color}");
        mSpriteGroup.Position += Middle;
        barPlace.Position = missing.Parent!.Position = -BarOffset * Unit * Direction;
        barPlace.Turn = float.RadiansToDegrees(MathF.Atan2(-Direction.X, Direction.Y));
    }

    /// <summary>Returns the centre of the rocket, to which power flies and from which the rocket starts.</summary>
    public override Vector2 GetSlotWorldPosition(int slot) => mData.GetLocalPosition() + Middle;

    /// <summary>Does nothing: the rocket doesn't react to taps.</summary>
    public override void PlayTap() { }

    /// <summary>Lets the rocket sway slowly, or tremble if it is fully charged.</summary>
    protected override void AnimateIdle(float time)
    {
        var isCharged = mData.layers < 1;
        rocket.Turn = isCharged ? 2.5f * MathF.Sin(time * 30) : .8f * MathF.Sin(time * 1.7f);
    }
}
