using System.Globalization;
using System.Numerics;
namespace Cubegrove.Engine.Figures;

/// <summary>
/// A bone of a figure. At and Turn are the position and angle of its joint relative to the parent, which is an index in the
/// list of bones, or -1. Picture is empty for a joint without one.
/// </summary>
public sealed record Bone(string Name, int Parent, Vector2 At, float Turn, string Picture);

/// <summary>The property of a bone that an animation changes.</summary>
public enum Channel { X, Y, Turn, ScaleX, ScaleY, Alpha }

/// <summary>The key frames of one property of one bone.</summary>
public sealed record Track(int Bone, Channel Channel, float[] Times, float[] Values)
{
    /// <summary>Value at a time in seconds. The change is slowest at the key frames.</summary>
    public float At(float time)
    {
        var key = 0;
        while (key < Times.Length - 2 && time > Times[key + 1]) key++;
        var part = Math.Clamp((time - Times[key]) / (Times[key + 1] - Times[key]), 0, 1);
        return float.Lerp(Values[key], Values[key + 1], part * part * (3 - 2 * part));
    }
}

/// <summary>An animation of a figure. Length is in seconds.</summary>
public sealed record Animation(float Length, List<Track> Tracks);

/// <summary>The bones and animations of a figure. Order lists the bones in drawing order, back to front.</summary>
public sealed class Rig
{
    public readonly List<Bone> Bones = [];
    public readonly List<int> Order = [];
    public readonly Dictionary<string, Animation> Animations = [];

    public int BoneNamed(string name) => Bones.FindIndex(bone => bone.Name == name);
}

/// <summary>All figures by name, as written by the build. An unknown name gives null.</summary>
public sealed class FigureTable
{
    readonly Dictionary<string, Rig> rigs = [];

    public Rig? this[string name] => rigs.GetValueOrDefault(name);

    public FigureTable(string file)
    {
        if (!File.Exists(file)) return;
        Rig rig = new();
        Animation animation = new(0, []);
        BakedList.Read(file, line =>
        {
            var words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            switch (words[0])
            {
                case "rig": rigs[words[1]] = rig = new(); break;
                case "bone": rig.Bones.Add(ReadBone(rig, words)); break;
                case "order": rig.Order.AddRange(words[1..].Select(rig.BoneNamed)); break;
                case "anim": rig.Animations[words[1]] = animation = new(Number(words[2]), []); break;
                case "k": animation.Tracks.Add(ReadTrack(rig.BoneNamed(words[1]), words)); break;
            }
        });
    }

    static Bone ReadBone(Rig rig, string[] words)
    {
        var joint = new Vector2(Number(words[3]), Number(words[4]));
        var picture = words[6] == "-" ? "" : words[6];
        return new(words[1], rig.BoneNamed(words[2]), joint, Number(words[5]), picture);
    }

    static Track ReadTrack(int bone, string[] words)
    {
        var keys = words[3..].Select(key => key.Split(':')).ToArray();
        var channel = words[2] switch
        {
            "x" => Channel.X,
            "y" => Channel.Y,
            "r" => Channel.Turn,
            "sx" => Channel.ScaleX,
            "sy" => Channel.ScaleY,
            _ => Channel.Alpha,
        };
        return new(bone, channel, [.. keys.Select(key => Number(key[0]))], [.. keys.Select(key => Number(key[1]))]);
    }

    static float Number(string word) => float.Parse(word, CultureInfo.InvariantCulture);
}
