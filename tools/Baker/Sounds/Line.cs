namespace Cubegrove.Baker.Sounds;

/// <summary>A line of a recipe with its place in the file, for error messages.</summary>
sealed record Line(string File, int Number, string Text)
{
    public string[] Words => Text.Split(' ', StringSplitOptions.RemoveEmptyEntries);

    public Mistake Mistake(string what) => new(what, new Place(File, Number));

    /// <summary>Runs a reading function; a FormatException becomes a mistake in this line.</summary>
    public T Read<T>(Func<T> read)
    {
        try { return read(); }
        catch (FormatException error) { throw Mistake(error.Message); }
    }

    /// <summary>Like Read, for a function without a result.</summary>
    public void Do(Action work) => Read(() =>
    {
        work();
        return this;
    });
}
