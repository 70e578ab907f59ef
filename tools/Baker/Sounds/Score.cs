namespace Cubegrove.Baker.Sounds;

/// <summary>A note. Length is the time for which it is held; ReverbSend is the share of its volume that goes to the reverb.</summary>
readonly record struct Note(float At, float Hertz, float Volume, float Length, float Pan = 0, float ReverbSend = 1);

/// <summary>The result of reading a recipe: the notes of all layers, and the settings for the whole sound.</summary>
sealed class Score
{
    public List<(Layer Layer, Note Note)> Notes { get; } = [];
    public float Reverb { get; init; }
    public float RoomSize { get; init; }
    /// <summary>Length of a loop in samples; 0 for a sound that ends.</summary>
    public int LoopSamples { get; init; }
    public float Loudness { get; init; }
    /// <summary>Semitones by which the pitch rises when the sound is repeated quickly.</summary>
    public int[] Climb { get; init; } = [];

    public bool Loops => LoopSamples > 0;

    /// <summary>Adds a note of a layer. The layer's start time, volume and position are applied to the note.</summary>
    public void Add(Layer layer, Note note)
    {
        var first = note with { At = note.At + layer.At, Volume = note.Volume * layer.Volume, Pan = note.Pan + layer.Pan };
        foreach (var one in layer.Repeat.Of(first))
        {
            // for a layer with a fixed pitch, Hertz is only the factor by which a repetition changes that pitch
            Notes.Add((layer, one with { Hertz = layer.FollowsNote ? one.Hertz : one.Hertz / note.Hertz }));
        }
    }
}
