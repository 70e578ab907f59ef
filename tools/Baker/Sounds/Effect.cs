namespace Cubegrove.Baker.Sounds;

/// <summary>
/// Reads a short sound. The first line is "NAME reverb=amount,size loud=decibels climb=semitones,…", and the layers follow
/// below it. "climb" lists the semitones by which the game raises the pitch when the sound is repeated quickly.
/// </summary>
static class Effect
{
    public static Score Read(Recipe recipe, Instruments instruments)
    {
        var score = recipe.Head.Read(() =>
        {
            var options = recipe.Options;
            var reverb = options.Numbers("reverb", 0, .6f);
            var score = new Score
            {
                Reverb = reverb[0] * 2, RoomSize = reverb[1], Loudness = options.Number("loud", -16), Climb = options.WholeNumbers("climb"),
            };
            options.CheckAllKnown();
            return score;
        });
        foreach (var line in recipe.Lines) instruments.AddToScore(line, new(0, 1, 1, .12f), score);
        return score.Notes.Count > 0 ? score : throw recipe.Head.Mistake($"'{recipe.Name}' makes no sound");
    }
}
