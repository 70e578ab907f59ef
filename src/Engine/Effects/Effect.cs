using System.Numerics;
using Cubegrove.Engine.Ui;
namespace Cubegrove.Engine.Effects;

/// <summary>
/// Plays an effect whenever it is shown: shards, sparks, dust. It stands in a space and draws itself; nothing in the game waits for it.
/// It moves on only when somebody looks, so without a window it costs nothing.
/// </summary>
public sealed class Effect(IEnumerable<EffectLayer> layers) : Node
{
    const int MostStepsAtOnce = 120;
    /// <summary>What comes at once is seen in the very frame in which it begins.</summary>
    const float AtOnce = 1e-5f;

    readonly Bits[] layers = [.. layers.Select(layer => new Bits(layer))];
    double seenAt;
    float time;
    Vector2 lastPlace;
    bool plays, hasBegun;

    public Effect(string name) : this(RunningGame.Current.Assets.Effects[name]) { }

    /// <summary>For the layers that have no colour of their own.</summary>
    public uint Tint = 0xffffff;

    /// <summary>Something of it can still be seen, or will be.</summary>
    public bool IsAlive
    {
        get
        {
            CatchUp();
            return layers.Any(layer => layer.Any) || plays && layers.Any(layer => time < layer.Layer.At + layer.Layer.For || layer.Layer is { Count: 0, For: 0 });
        }
    }

    /// <summary>From its beginning.</summary>
    public void Play()
    {
        StopAndClear();
        (plays, hasBegun, seenAt, lastPlace) = (true, false, Clock.Time, Place);
    }

    /// <summary>Nothing new begins; what lives goes on to its end.</summary>
    public void Stop()
    {
        CatchUp();
        plays = false;
    }

    public void StopAndClear()
    {
        (plays, time) = (false, 0);
        foreach (var layer in layers) layer.Clear();
    }

    protected override void OnShown() => Play();

    void CatchUp()
    {
        if (plays && !hasBegun) Begin(0, AtOnce, lastPlace);
        hasBegun = true;
        var passed = Clock.Time - seenAt;
        if (passed <= 0) return;
        var steps = Math.Clamp((int)Math.Round(passed / RunningGame.StepLength), 1, MostStepsAtOnce);
        Vector2 from = lastPlace, to = Place;
        for (var step = 1; step <= steps; step++) Advance((float)(passed / steps), Vector2.Lerp(from, to, (float)step / steps));
        seenAt = Clock.Time;
    }

    void Advance(float passed, Vector2 place)
    {
        foreach (var layer in layers) layer.Move(passed);
        if (plays) Begin(time + (time == 0 ? AtOnce : 0), time + passed, place);
        time += passed;
    }

    void Begin(float before, float now, Vector2 place)
    {
        foreach (var layer in layers)
        {
            if (layer.Layer.StaysBehind) layer.Begin(before, now, lastPlace, place);
            else layer.Begin(before, now, default, default);
        }
        lastPlace = place;
    }

    /// <summary>From it to the space in which it stands, whatever carries it there.</summary>
    Matrix3x2 ToSpace
    {
        get
        {
            var toSpace = Transform;
            for (var node = Parent; node is not (null or Space); node = node.Parent) toSpace *= node.Transform;
            return toSpace;
        }
    }

    /// <summary>Where it is in its space, in cells.</summary>
    Vector2 Place => ToSpace.Translation * new Vector2(1, -1) / Cell;

    /// <summary>The size of a board's cell where it stands.</summary>
    float Cell => DrawList.CellPixels * (Parent?.Nearest<Space>()?.Pixel ?? 1 / Pictures.PictureTable.PixelsPerUnit);

    protected override void DrawSelf(DrawList list)
    {
        CatchUp();
        Matrix3x2.Invert(ToSpace, out var fromSpace);
        foreach (var layer in layers)
        {
            if (!layer.Any) continue;
            var outside = list.Enter(layer.Layer.StaysBehind ? fromSpace : Matrix3x2.Identity, 1);
            layer.Draw(list, Tint);
            list.Leave(outside);
        }
    }
}
