namespace Cubegrove.Baker.Sounds;

/// <summary>One tone. Length is how long it is held; Room is how much of it the reverb gets.</summary>
readonly record struct Note(float At, float Hertz, float Volume, float Length, float Pan = 0, float Room = 1);

/// <summary>What a recipe comes to: layers and their notes, and how the whole is finished.</summary>
sealed class Score
{
    public List<(Layer Layer, Note Note)> Notes { get; } = [];
    public float Reverb { get; init; }
    public float RoomSize { get; init; }
    /// <summary>Music has a length and begins again without a seam; 0 is a sound that ends.</summary>
    public int LoopSamples { get; init; }
    public float Loudness { get; init; }
    /// <summary>Played again soon, it goes up these semitones.</summary>
    public int[] Climb { get; init; } = [];

    public bool Loops => LoopSamples > 0;

    /// <summary>A layer's own times, volume and place are added to those of the note.</summary>
    public void Add(Layer layer, Note note)
    {
        foreach (var one in layer.Repeat.Of(note with { At = note.At + layer.At, Volume = note.Volume * layer.Volume, Pan = note.Pan + layer.Pan }))
            Notes.Add((layer, one with { Hertz = layer.Follows ? one.Hertz : one.Hertz / note.Hertz }));
    }
}
