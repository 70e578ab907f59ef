using Cubegrove.Engine.Sounds;
namespace Cubegrove.Game.App;

/// <summary>All sounds and tracks by name.</summary>
public sealed class AudioResContainer
{
    readonly Dictionary<string, SoundClip> clips = [];
    readonly HashSet<string> missed = [];

    public static AudioResContainer Instance => RunningGame.Get<AudioResContainer>();

    public AudioResContainer()
    {
        foreach (var clip in RunningGame.Current.Assets.Sounds) clips[clip.Name] = clip;
    }

    /// <summary>Nothing, if there is no sound of that name; the log tells it once.</summary>
    public SoundClip? GetClip(string name)
    {
        if (name == "") return null;
        if (clips.TryGetValue(name, out var clip)) return clip;
        if (missed.Add(name)) Log.Error($"There is no sound '{name}'.");
        return null;
    }

    /// <summary>For developers: takes in a baked sound from anywhere, under its file's name up to the first dot.</summary>
    public void LoadClipFile(string path)
    {
        var name = Path.GetFileName(path).Split('.')[0];
        clips[name] = SoundClip.Of(name, path);
    }
}
