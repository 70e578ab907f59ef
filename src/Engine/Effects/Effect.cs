using System.Numerics;
using Cubegrove.Engine.Ui;
namespace Cubegrove.Engine.Effects;

/// <summary>Plays an effect whenever it is shown: shards, sparks, dust. It stands in a space and draws itself; nothing in the game waits for it.</summary>
public sealed class Effect(IEnumerable<EffectLayer> layers) : Node
{
    readonly Bits[] layers = [.. layers.Select(layer => new Bits(layer))];
    float time;
    Vector2 lastPlace;
    bool plays;

    public Effect(string name) : this(RunningGame.Current.Assets.Effects[name]) { }

    /// <summary>For the layers that have no colour of their own.</summary>
    public uint Tint = 0xffffff;

    /// <summary>Something of it can still be seen, or will be.</summary>
    public bool IsAlive => layers.Any(layer => layer.Any) || plays && layers.Any(layer => time < layer.Layer.At + layer.Layer.For || layer.Layer is { Count: 0, For: 0 });

    /// <summary>From its beginning.</summary>
    public void Play()
    {
        StopAndClear();
        (plays, lastPlace) = (true, Position / Cell);
        Begin(0, 1e-5f);                                     // what comes at once is seen in this very frame
    }

    /// <summary>Nothing new begins; what lives goes on to its end.</summary>
    public void Stop() => plays = false;

    public void StopAndClear()
    {
        (plays, time) = (false, 0);
        foreach (var layer in layers) layer.Clear();
    }

    protected override void OnShown() => Play();

    protected override void OnUpdate()
    {
        var passed = Clock.Passed;
        foreach (var layer in layers) layer.Move(passed);
        if (plays) Begin(time + (time == 0 ? 1e-5f : 0), time + passed);
        time += passed;
    }

    void Begin(float before, float now)
    {
        var place = Position / Cell;
        foreach (var layer in layers)
        {
            if (layer.Layer.StaysBehind) layer.Begin(before, now, lastPlace, place);
            else layer.Begin(before, now, default, default);
        }
        lastPlace = place;
    }

    /// <summary>The size of a board's cell where it stands.</summary>
    float Cell => DrawList.CellPixels * (Parent?.Nearest<Space>()?.Pixel ?? 1 / Pictures.PictureTable.PixelsPerUnit);

    protected override void DrawSelf(DrawList list)
    {
        foreach (var layer in layers)
        {
            if (!layer.Any) continue;
            var outside = layer.Layer.StaysBehind ? list.Enter(Matrix3x2.CreateTranslation(-Position.X, Position.Y), 1) : list.Enter(Matrix3x2.Identity, 1);
            layer.Draw(list, Tint);
            list.Leave(outside);
        }
    }
}
