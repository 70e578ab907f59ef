using System.Globalization;
namespace Cubegrove.Engine.Sounds;

/// <summary>One baked sound: its file, its length, and the semitones that it goes up, one after the other, when it is played again soon.</summary>
public sealed record SoundClip(string Name, string File, float Seconds, int[] Climb)
{
    /// <summary>Music, not a sound: it takes a moment until it is there, and much memory.</summary>
    public bool IsLong => Seconds > 20;

    /// <summary>All that were baked. Their samples stay in the files until a program with a loudspeaker wants them.</summary>
    public static SoundClip[] ReadAll(string folder)
    {
        var clips = new List<SoundClip>();
        BakedList.Read(Path.Combine(folder, "sounds.txt"), line =>
        {
            var words = line.Split(' ');
            if (words[0] != "#") clips.Add(new(words[0], Path.Combine(folder, words[0] + ".sound"), float.Parse(words[1], CultureInfo.InvariantCulture), Steps(words[2])));
        });
        return [.. clips];
    }

    /// <summary>A baked file from elsewhere.</summary>
    public static SoundClip Of(string name, string file) => new(name, file, SoundFile.ReadSeconds(file), []);

    static int[] Steps(string word) => word == "-" ? [] : [.. word.Split(',').Select(step => int.Parse(step, CultureInfo.InvariantCulture))];
}
