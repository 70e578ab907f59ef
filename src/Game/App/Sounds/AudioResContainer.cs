using Cubegrove.Engine.Sounds;
namespace Cubegrove.Game.App;

/// <summary>All sounds and music tracks by name.</summary>
public sealed class AudioResContainer
{
    readonly Dictionary<string, SoundClip> clips = [];
    readonly HashSet<string> missingNames = [];

    public static AudioResContainer Instance => RunningGame.Get<AudioResContainer>();

    public AudioResContainer()
    {
        foreach (var clip in RunningGame.Current.Assets.Sounds) clips[clip.Name] = clip;
    }

    /// <summary>Returns a sound, or null if there is none of that name. Each missing name is logged once.</summary>
    public SoundClip? GetClip(string name)
    {
        if (name == "") return null;
        if (clips.TryGetValue(name, out var clip)) return clip;
        if (missingNames.Add(name)) Log.Error($"There is no sound '{name}'.");
        return null;
    }

    /// <summary>For developers: loads a converted sound from any folder. Its name is the file name up to the first dot.</summary>
    public void LoadClipFile(string path)
    {
        var name = Path.GetFileName(path).Split('.')[0];
        clips[name] = SoundClip.Of(name, path);
    }
}
