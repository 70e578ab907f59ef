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

    readonly record struct Request(string Name, Movement Movement, bool Loops, float Delay);

    readonly Rig rig;
    readonly PictureInfo?[] parts;
    readonly Pose pose, previousPose;
    readonly Queue<Request> queue = new();
    Movement? movement, previous;
    float time, previousTime, blendTime = BlendSeconds;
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
        (pose, previousPose, parts) = (new(rig), new(rig), new PictureInfo?[rig.Bones.Count]);
        Skin = name;
    }

    /// <summary>Name of the animation that was started last.</summary>
    public string Does { get; private set; } = "";

    public bool Can(string name) => rig.Movements.ContainsKey(name);

    /// <summary>Starts an animation at once and clears the queue.</summary>
    public void Play(string name, bool loops = false)
    {
        if (!rig.Movements.TryGetValue(name, out var request)) return;
        queue.Clear();
        Begin(new(name, request, loops, 0));
    }

    /// <summary>
    /// Plays an animation after the current one: when that has ended, or "delay" seconds after its start. Without a current
    /// animation it starts at once.
    /// </summary>
    public void Queue(string name, bool loops = false, float delay = 0)
    {
        if (!rig.Movements.TryGetValue(name, out var request)) return;
        if (movement == null) Begin(new(name, request, loops, 0));
        else queue.Enqueue(new(name, request, loops, delay));
    }

    /// <summary>Stops the current animation and clears the queue; the figure keeps its pose until the next animation.</summary>
    public void ClearMovements()
    {
        queue.Clear();
        (previous, previousTime, movement) = (movement ?? previous, movement == null ? previousTime : time, null);
    }

    /// <summary>Returns to the initial pose, without any animation.</summary>
    public void Reset()
    {
        queue.Clear();
        (movement, previous, blendTime) = (null, null, BlendSeconds);
    }

    void Begin(Request request)
    {
        if (movement != null) (previous, previousTime) = (movement, time);
        (Does, movement, loops, time, blendTime) = (request.Name, request.Movement, request.Loops, 0, previous == null ? BlendSeconds : 0);
    }

    protected override void OnUpdate()
    {
        var passed = Clock.Passed * Speed;
        if (movement == null) return;
        time += passed;
        blendTime += passed;
        if (queue.TryPeek(out var next) && time >= (next.Delay > 0 ? next.Delay : movement.Length)) Begin(queue.Dequeue());
    }

    protected override void DrawSelf(DrawList list)
    {
        if (movement == null) pose.Take(previous, previousTime);
        else pose.Take(movement, loops ? time % movement.Length : Math.Min(time, movement.Length));
        if (movement != null && blendTime < BlendSeconds)
        {
            previousPose.Take(previous, previousTime);
            pose.Blend(previousPose, 1 - blendTime / BlendSeconds);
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
