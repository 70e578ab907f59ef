using System.Numerics;
namespace Cubegrove.Game.Board;

/// <summary>
/// A machine with a track of ice behind it. Each hit shortens the track by one cell, which other pieces can then enter.
/// After the last hit the machine disappears and counts for a goal. The board doesn't settle before that.
/// </summary>
public sealed class IceBreakerElement : BoardElementBase
{
    const float CellsPerSecond = 2;
    /// <summary>Share of a cell that the ice may still cover when the cell is released.</summary>
    const float Early = .3f;

    readonly Node track = new();
    readonly Sprite machine = new();
    readonly List<Node> ice = [];
    /// <summary>
    /// Length of the visible track and the length that it moves to, in cells. At −1 the cell of the machine is released, too.
    /// </summary>
    float shown = -1, target;
    int length = -1, lastLocked;
    Sequence? shake;

    public IceBreakerElement() => mSpriteGroup.Add(track, machine);

    /// <summary>Direction of the track, seen from the machine.</summary>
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
        if (length < 0) Build();
        else if (target != mData.layers) TakeHit();
    }

    void Build()
    {
        (shown, target, length, lastLocked) = (mData.layers, mData.layers, mData.layers, mData.layers);
        var axis = Behind.X == 0 ? "v" : "h";
        machine.Image = $"board/ice-breaker-{mData.type.ToString()["ice_breaker_".Length..]}";
        for (var distance = 1; distance <= length; distance++)
        {
            var block = new Node { Position = distance * GamePlay.Scale_X * Behind };
            var crack = new Sprite($"board/ice-crack-{1 + Dice.Looks.Below(3)}");
            ice.Add(block.Add(new Sprite($"board/rail-{axis}"), new Sprite($"board/ice-{axis}"), crack));
            track.Add(block);
        }
    }

    void TakeHit()
    {
        target = mData.layers;
        if (mData.layers == 0) Board.SetCellsLocked([CellAt(0)], release: false);
        machine.Pump();
        PlayShake();
        SoundThrottle.Instance.Play("sound_ice_break", .1f);
        Board.PlayEffect("ice", mData.GetLocalPosition() + GamePlay.Scale_X / 2 * Behind);
    }

    /// <summary>Shakes the machine, more strongly the shorter the track is.</summary>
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
        if (shown == target) return;
        shown = MathF.Max(target, shown - CellsPerSecond * Clock.Passed);
        track.Position = (shown - length) * GamePlay.Scale_X * Behind;
        for (var i = 0; i < ice.Count; i++) ice[i].Active = i + 1 + shown - length > .13f;
        while (lastLocked > MathF.Ceiling(shown - Early)) FreeCell(lastLocked--);
    }

    /// <summary>Releases a cell that the ice has left.</summary>
    /// <param name="distance">Distance of the cell from the machine; 0 is the cell of the machine.</param>
    void FreeCell(int distance)
    {
        Board.SetCellsTrackLocked([CellAt(distance)], release: true);
        if (distance == 1 && mData.layers == 0) target = -1;
        if (distance == 0) End();
    }

    void End()
    {
        Board.SetCellsLocked([CellAt(0)], release: true);
        Board.PlayEffect("ice-breaker", mData.GetLocalPosition());
        SoundThrottle.Instance.Play("sound_oven_destroy", .1f);
        Destroy();
        Board.CollectGoalItem(EItemType.ice_breaker_up, EColorType.none, 1, 0, default, flies: true);
    }

    protected override void AnimateIdle(float time) => machine.Turn = .8f * MathF.Sin(time * 17);
}
