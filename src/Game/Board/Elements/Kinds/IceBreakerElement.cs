using System.Numerics;
namespace Cubegrove.Game.Board;

/// <summary>
/// An ice breaker: a vehicle with a track of ice behind it. Each hit shortens the track by one cell, which other pieces can then enter.
/// After the last hit, the vehicle disappears and counts for its goal.
/// </summary>
public sealed class IceBreakerElement : BoardElementBase
{
    const float CellsPerSecond = 2;
    /// <summary>Share of a cell that may still be under ice when other pieces can enter the cell.</summary>
    const float ReleaseShare = .3f;

    readonly Node track = new();
    readonly Sprite vehicle = new();
    readonly List<Node> ice = [];
    /// <summary>
    /// Visible length of the track in cells. It decreases to <see cref="targetLength"/>. Below 0, the vehicle disappears, too.
    /// </summary>
    float visibleLength = -1;
    float targetLength;
    int initialLength = -1;
    /// <summary>Distance from the vehicle to the last cell that the track still locks.</summary>
    int lastLocked;
    Sequence? shake;

    public IceBreakerElement() => mSpriteGroup.Add(track, vehicle);

    /// <summary>Direction of the track, seen from the vehicle.</summary>
    Vector2 Behind => mData.type switch
    {
        EItemType.ice_breaker_up => -Vector2.UnitY,
        EItemType.ice_breaker_down => Vector2.UnitY,
        EItemType.ice_breaker_left => Vector2.UnitX,
        _ => -Vector2.UnitX,
    };

    GridPoint CellAt(int distance) => new(mData.x + distance * (int)Behind.X, mData.y + distance * (int)Behind.Y);

    protected override void OnRefresh()
    {
        if (initialLength < 0) Build();
        else if (targetLength != mData.layers || Board.GetPiece(mData.index) == null) TakeHit();
    }

    void Build()
    {
        visibleLength = targetLength = initialLength = lastLocked = mData.layers;
        var axis = Behind.X == 0 ? "v" : "h";
        vehicle.Image = $"board/ice-breaker-{mData.type.ToString()["ice_breaker_".Length..]}";
        for (var distance = 1; distance <= initialLength; distance++)
        {
            var block = new Node { Position = distance * GamePlay.Scale_X * Behind };
            var crack = new Sprite($"board/ice-crack-{1 + Dice.Looks.Below(3)}");
            ice.Add(block.Add(new Sprite($"board/rail-{axis}"), new Sprite($"board/ice-{axis}"), crack));
            track.Add(block);
        }
    }

    void TakeHit()
    {
        LockCellsToFree();
        targetLength = initialLength == 0 ? -1 : mData.layers;
        vehicle.SqueezeOnce();
        PlayShake();
        SoundThrottle.Instance.Play("sound_ice_break", .1f);
        Board.PlayEffect("ice", mData.GetLocalPosition() + GamePlay.Scale_X / 2 * Behind);
    }

    /// <summary>
    /// Locks the cells that this hit frees until the ice has left them: the level can't end before other pieces have entered them, nor
    /// before the vehicle is counted.
    /// </summary>
    void LockCellsToFree()
    {
        var first = mData.layers == 0 ? 0 : mData.layers + 1;           // the last hit also frees the cell of the vehicle
        for (var distance = first; distance <= targetLength; distance++) Board.SetCellsLocked([CellAt(distance)], release: false);
    }

    /// <summary>Shakes the vehicle, more strongly the shorter the track is.</summary>
    void PlayShake()
    {
        shake?.Kill();
        shake = new(mSpriteGroup);
        var degrees = 2f / Math.Max(1, mData.layers);
        for (var i = 0; i < 2; i++)
            shake
                .Append(mSpriteGroup.TurnTo(degrees, .033f))
                .Append(mSpriteGroup.TurnTo(-degrees, .08f))
                .Append(mSpriteGroup.TurnTo(0, .033f));
        AudioManager.Instance.PlaySound("sound_button_clicked");
    }

    public override void PlayTap() => PlayShake();

    protected override void OnUpdate()
    {
        if (visibleLength == targetLength) return;
        visibleLength = MathF.Max(targetLength, visibleLength - CellsPerSecond * Clock.Passed);
        track.Position = (visibleLength - initialLength) * GamePlay.Scale_X * Behind;
        for (var i = 0; i < ice.Count; i++) ice[i].Active = i + 1 + visibleLength - initialLength > .13f;
        while (lastLocked > MathF.Ceiling(visibleLength - ReleaseShare)) FreeCell(lastLocked--);
    }

    /// <summary>Lets other pieces enter a cell that the ice has left.</summary>
    /// <param name="distance">Distance of the cell from the vehicle; 0 is the cell of the vehicle.</param>
    void FreeCell(int distance)
    {
        Board.SetCellsTrackLocked([CellAt(distance)], release: true);
        Board.SetCellsLocked([CellAt(distance)], release: true);
        if (distance == 1 && mData.layers == 0) targetLength = -1;
        if (distance == 0) End();
    }

    void End()
    {
        Board.PlayEffect("ice-breaker", mData.GetLocalPosition());
        SoundThrottle.Instance.Play("sound_oven_destroy", .1f);
        Destroy();
        Board.CollectGoalItem(EItemType.ice_breaker_up, EColorType.none, 1, 0, default, flies: true);
    }

    protected override void AnimateIdle(float time) => vehicle.Turn = .8f * MathF.Sin(time * 17);
}
