namespace Cubegrove.Baker.Sounds;

/// <summary>A line of a recipe, and where it stands: every mistake is reported there.</summary>
sealed record Line(string File, int Number, string Text)
{
    public string[] Words => Text.Split(' ', StringSplitOptions.RemoveEmptyEntries);

    /// <summary>Reads something out of it. What can't be read is a mistake in this line.</summary>
    public T Read<T>(Func<T> read)
    {
        try { return read(); }
        catch (FormatException error) { throw new RecipeException(this, error.Message); }
    }
}

/// <summary>A mistake in a recipe, told in the form that build tools and editors understand.</summary>
sealed class RecipeException(Line line, string message) : Exception($"{line.File}({line.Number}): error SOUND: {message}");
