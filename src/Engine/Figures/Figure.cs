using System.Numerics;
using Cubegrove.Engine.Pictures;
using Cubegrove.Engine.Ui;
namespace Cubegrove.Engine.Figures;

/// <summary>
/// A character or object that is animated by bones. Must be inside a Space. It plays one animation at a time and blends
/// from one into the next. Requests for animations that it does not have are ignored.
/// </summary>
public sealed class Figure : Node
{
    const float BlendSeconds = .2f;

    readonly record struct Request(string Name, Animation Animation, bool Loops, float Delay);

    readonly Rig rig;
    readonly PictureInfo?[] parts;
    readonly Pose pose, previousPose;
    readonly Queue<Request> queue = new();
    Animation? current, previous;
    double time;
    float previousTime, blendTime = BlendSeconds;
    bool loops;

    /// <summary>Playback speed; 1 is normal.</summary>
    public float Speed = 1;
    public uint Tint = 0xffffff;

    /// <summary>Name of a figure with the same bones whose pictures are shown, by default its own.</summary>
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

    /// <summary>Name of the animation that was started last, even if it has ended.</summary>
    public string CurrentAnimation { get; private set; } = "";

    public bool HasAnimation(string name) => rig.Animations.ContainsKey(name);

    /// <summary>Starts an animation at once and clears the queue.</summary>
    public void Play(string name, bool loops = false)
    {
        if (!rig.Animations.TryGetValue(name, out var request)) return;
        queue.Clear();
        Begin(new(name, request, loops, 0));
    }

    /// <summary>
    /// Plays an animation after the current one: when that has ended, or "delay" seconds after its start. Without a current
    /// animation it starts at once.
    /// </summary>
    public void Queue(string name, bool loops = false, float delay = 0)
    {
        if (!rig.Animations.TryGetValue(name, out var request)) return;
        if (current == null) Begin(new(name, request, loops, 0));
        else queue.Enqueue(new(name, request, loops, delay));
    }

    /// <summary>Stops the current animation and clears the queue; the figure keeps its pose until the next animation.</summary>
    public void Stop()
    {
        queue.Clear();
        if (current != null) (previous, previousTime, current) = (current, TimeIn(current), null);
    }

    /// <summary>Returns the time within the current animation. At its end a loop starts again, and any other animation stops.</summary>
    float TimeIn(Animation animation) => (float)(loops ? time % animation.Length : Math.Min(time, animation.Length));

    /// <summary>Returns to the initial pose, without any animation.</summary>
    public void Reset()
    {
        queue.Clear();
        (current, previous, blendTime) = (null, null, BlendSeconds);
    }

    void Begin(Request request)
    {
        if (current != null) (previous, previousTime) = (current, TimeIn(current));
        (CurrentAnimation, current, loops, time) = (request.Name, request.Animation, request.Loops, 0);
        blendTime = previous == null ? BlendSeconds : 0;
    }

    protected override void OnUpdate()
    {
        var passed = Clock.Passed * Speed;
        if (current == null) return;
        time += passed;
        blendTime += passed;
        if (queue.TryPeek(out var next) && time >= (next.Delay > 0 ? next.Delay : current.Length)) Begin(queue.Dequeue());
    }

    protected override void DrawSelf(DrawList list)
    {
        if (current == null) pose.Set(previous, previousTime);
        else pose.Set(current, TimeIn(current));
        if (current != null && blendTime < BlendSeconds)
        {
            previousPose.Set(previous, previousTime);
            pose.Blend(previousPose, 1 - blendTime / BlendSeconds);
        }
        pose.UpdateTransforms();

        var unscaled = list.Enter(Matrix3x2.CreateScale(list.PixelSize), 1);
        foreach (var bone in rig.Order)
        {
            if (parts[bone] is not { } part) continue;
            var unmoved = list.Enter(pose.TransformOf(bone), pose.AlphaOf(bone));
            list.AddSprite(part, part.Full * PictureTable.PixelsPerUnit, Tint, additive: false);
            list.Leave(unmoved);
        }
        list.Leave(unscaled);
    }
}
