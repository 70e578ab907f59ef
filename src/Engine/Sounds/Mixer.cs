namespace Cubegrove.Engine.Sounds;

/// <summary>All sound sources of a game. The program's audio output reads them.</summary>
public sealed class Mixer
{
    readonly List<SoundSource> sources = [];

    public IReadOnlyList<SoundSource> Sources => sources;
    /// <summary>Number that the next sound gets.</summary>
    public long NextNumber { get; internal set; } = 1;

    internal void Add(SoundSource source) => sources.Add(source);
}
