using System.Numerics;
using Cubegrove.Engine.Pictures;
using Cubegrove.Engine.Ui;
namespace Cubegrove.Engine.Figures;

/// <summary>
/// A character or object that is animated by bones and stands in a Space. It plays one animation at a time and blends from
/// one into the next. Requests for animations that it does not have are ignored.
/// </summary>
public sealed class Figure : Node
{
    const float BlendSeconds = .2f;

    readonly record struct Wanted(string Name, Movement Movement, bool Loops, float Delay);

    readonly Rig rig;
    readonly PictureInfo?[] parts;
    readonly Pose pose, before;
    readonly Queue<Wanted> queue = new();
    Movement? movement, left;
    float time, leftTime, sinceChange = BlendSeconds;
    bool loops;

    /// <summary>Playback speed; 1 is normal.</summary>
    public float Speed = 1;
    public uint Tint = 0xffffff;

    /// <summary>Name of the figure whose pictures are shown. It must have the same bones.</summary>
    public string Skin
    {
        get;
        set
        {
            field = value;
            for (var i = 0; i < parts.Length; i++)
                if (rig.Bones[i].Picture != "") parts[i] = RunningGame.Current.Assets.Picture($"{value}/{rig.Bones[i].Name}");
        }
    }

    public Figure(string name)
    {
        rig = RunningGame.Current.Assets.Figures[name] ?? new();
        (pose, before, parts) = (new(rig), new(rig), new PictureInfo?[rig.Bones.Count]);
        Skin = name;
    }

    /// <summary>Name of the animation that was started last.</summary>
    public string Does { get; private set; } = "";

    public bool Can(string name) => rig.Movements.ContainsKey(name);

    /// <summary>Starts an animation at once and clears the queue.</summary>
    public void Play(string name, bool loops = false)
    {
        if (!rig.Movements.TryGetValue(name, out var wanted)) return;
        queue.Clear();
        Begin(new(name, wanted, loops, 0));
    }

    /// <summary>
    /// Plays an animation after the current one: when that has ended, or "delay" seconds after its start. Without a current
    /// animation it starts at once.
    /// </summary>
    public void Queue(string name, bool loops = false, float delay = 0)
    {
        if (!rig.Movements.TryGetValue(name, out var wanted)) return;
        if (movement == null) Begin(new(name, wanted, loops, 0));
        else queue.Enqueue(new(name, wanted, loops, delay));
    }

    /// <summary>Stops the current animation and clears the queue; the figure keeps its pose until the next animation.</summary>
    public void ClearMovements()
    {
        queue.Clear();
        (left, leftTime, movement) = (movement ?? left, movement == null ? leftTime : time, null);
    }

    /// <summary>Returns to the initial pose, without any animation.</summary>
    public void Reset()
    {
        queue.Clear();
        (movement, left, sinceChange) = (null, null, BlendSeconds);
    }

    void Begin(Wanted wanted)
    {
        if (movement != null) (left, leftTime) = (movement, time);
        (Does, movement, loops, time, sinceChange) = (wanted.Name, wanted.Movement, wanted.Loops, 0, left == null ? BlendSeconds : 0);
    }

    protected override void OnUpdate()
    {
        var passed = Clock.Passed * Speed;
        if (movement == null) return;
        time += passed;
        sinceChange += passed;
        if (queue.TryPeek(out var next) && time >= (next.Delay > 0 ? next.Delay : movement.Length)) Begin(queue.Dequeue());
    }

    protected override void DrawSelf(DrawList list)
    {
        if (movement == null) pose.Take(left, leftTime);
        else pose.Take(movement, loops ? time % movement.Length : Math.Min(time, movement.Length));
        if (movement != null && sinceChange < BlendSeconds)
        {
            before.Take(left, leftTime);
            pose.Blend(before, 1 - sinceChange / BlendSeconds);
        }
        pose.Place();

        var drawing = list.Enter(Matrix3x2.CreateScale(list.Pixel), 1);
        foreach (var bone in rig.Order)
        {
            if (parts[bone] is not { } part) continue;
            var outside = list.Enter(pose.PlaceOf(bone), pose.AlphaOf(bone));
            list.AddSprite(part, part.Full * PictureTable.PixelsPerUnit, Tint, glows: false);
            list.Leave(outside);
        }
        list.Leave(drawing);
    }
}
