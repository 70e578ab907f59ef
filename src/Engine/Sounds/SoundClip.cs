using System.Globalization;
namespace Cubegrove.Engine.Sounds;

/// <summary>
/// A sound file. When the sound is repeated quickly, its pitch changes each time: Climb contains the semitones, from the first
/// time on. It is empty if the pitch stays.
/// </summary>
public sealed record SoundClip(string Name, string File, float Seconds, int[] Climb)
{
    /// <summary>True for music: it takes longer to load and needs much memory.</summary>
    public bool IsLong => Seconds > 20;

    /// <summary>
    /// Reads the list of all sounds. The files themselves are only read by a program with audio output, when it needs them.
    /// </summary>
    public static SoundClip[] ReadAll(string folder)
    {
        var clips = new List<SoundClip>();
        BakedList.Read(Path.Combine(folder, "sounds.txt"), line =>
        {
            var words = line.Split(' ');
            if (words[0] == "#") return;
            var seconds = float.Parse(words[1], CultureInfo.InvariantCulture);
            clips.Add(new(words[0], Path.Combine(folder, words[0] + ".sound"), seconds, Steps(words[2])));
        });
        return [.. clips];
    }

    /// <summary>Creates a clip from a sound file outside of the list.</summary>
    public static SoundClip Of(string name, string file) => new(name, file, SoundFile.ReadSeconds(file), []);

    static int[] Steps(string word) =>
        word == "-" ? [] : [.. word.Split(',').Select(step => int.Parse(step, CultureInfo.InvariantCulture))];
}
