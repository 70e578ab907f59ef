using System.Numerics;
using Cubegrove.Engine.Ui;
namespace Cubegrove.Engine.Effects;

/// <summary>
/// A particle effect (shards, sparks, dust) that plays when it is shown. Must be inside a Space. Particles are only calculated
/// when the effect is drawn, so it costs nothing in a game without a window. Game rules must not depend on it.
/// </summary>
public sealed class Effect(IEnumerable<EffectLayer> layers) : Node
{
    const int MaxStepsPerFrame = 120;
    /// <summary>Seconds calculated at once at the start, so that particles due at time 0 are visible in the first frame.</summary>
    const float FirstMoment = 1e-5f;

    readonly Particles[] layers = [.. layers.Select(layer => new Particles(layer))];
    double calculatedAt, time;
    Vector2 lastPlace;
    bool plays, hasBegun;

    public Effect(string name) : this(RunningGame.Current.Assets.Effects[name]) { }

    /// <summary>Colour of the layers that have no colour of their own.</summary>
    public uint Tint = 0xffffff;

    /// <summary>Starts the effect from its beginning.</summary>
    public void Play()
    {
        StopAndClear();
        (plays, hasBegun, calculatedAt, lastPlace) = (true, false, Clock.Time, Place);
    }

    /// <summary>Stops emitting; particles that exist live on to their end.</summary>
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
        if (plays && !hasBegun) Emit(0, FirstMoment, lastPlace);
        hasBegun = true;
        var passed = Clock.Time - calculatedAt;
        if (passed <= 0) return;
        var steps = Math.Clamp((int)Math.Round(passed / RunningGame.StepLength), 1, MaxStepsPerFrame);
        Vector2 from = lastPlace, to = Place;
        for (var step = 1; step <= steps; step++) Advance((float)(passed / steps), Vector2.Lerp(from, to, (float)step / steps));
        calculatedAt = Clock.Time;
    }

    void Advance(float passed, Vector2 place)
    {
        foreach (var layer in layers) layer.Move(passed);
        if (plays) Emit(time + (time == 0 ? FirstMoment : 0), time + passed, place);
        time += passed;
    }

    void Emit(double before, double now, Vector2 place)
    {
        foreach (var layer in layers)
        {
            if (layer.Layer.StaysBehind) layer.Emit(before, now, lastPlace, place);
            else layer.Emit(before, now, default, default);
        }
        lastPlace = place;
    }

    /// <summary>Transform from this node to the Space that contains it.</summary>
    Matrix3x2 ToSpace
    {
        get
        {
            var toSpace = Transform;
            for (var node = Parent; node is not (null or Space); node = node.Parent) toSpace *= node.Transform;
            return toSpace;
        }
    }

    /// <summary>Position within the Space, in board cells.</summary>
    Vector2 Place => ToSpace.Translation * new Vector2(1, -1) / Cell;

    /// <summary>Size of a board cell in units of the Space.</summary>
    float Cell => DrawList.CellPixels * (Parent?.Nearest<Space>()?.PixelSize ?? 1 / Pictures.PictureTable.PixelsPerUnit);

    protected override void DrawSelf(DrawList list)
    {
        CatchUp();
        Matrix3x2.Invert(ToSpace, out var fromSpace);
        foreach (var layer in layers)
        {
            if (!layer.Any) continue;
            var previous = list.Enter(layer.Layer.StaysBehind ? fromSpace : Matrix3x2.Identity, 1);
            layer.Draw(list, Tint);
            list.Leave(previous);
        }
    }
}
