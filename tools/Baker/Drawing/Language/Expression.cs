namespace Cubegrove.Baker.Drawing.Language;

/// <summary>
/// Evaluates an expression in braces. It can contain + - * / % ( ), numbers, variables, and the functions sin, cos (in
/// degrees), rnd, abs, min, max and floor.
/// </summary>
ref struct Sum(string text, Func<string, string?> variable)
{
    int next;

    public static float Of(string text, Func<string, string?> variable)
    {
        var sum = new Sum(text, variable);
        var value = sum.Added();
        return sum.Peek() == End ? value : throw sum.Wrong();
    }

    const char End = '\0';

    char Peek()
    {
        while (next < text.Length && text[next] == ' ') next++;
        return next < text.Length ? text[next] : End;
    }

    bool Take(char sign)
    {
        if (Peek() != sign) return false;
        next++;
        return true;
    }

    void Expect(char sign)
    {
        if (!Take(sign)) throw Wrong();
    }

    readonly Mistake Wrong() => new($"the sum '{text}' breaks off at '{text[Math.Min(next, text.Length)..]}'");

    float Added()
    {
        var value = Multiplied();
        while (true)
            if (Take('+')) value += Multiplied();
            else if (Take('-')) value -= Multiplied();
            else return value;
    }

    float Multiplied()
    {
        var value = Single();
        while (true)
            if (Take('*')) value *= Single();
            else if (Take('/')) value /= Single();
            else if (Take('%')) value = Remainder(value, Single());
            else return value;
    }

    /// <summary>Returns a remainder that is never negative, so that patterns continue to the left of 0.</summary>
    static float Remainder(float value, float by) => value - by * MathF.Floor(value / by);

    float Single()
    {
        if (Take('-')) return -Single();
        if (Take('('))
        {
            var value = Added();
            Expect(')');
            return value;
        }
        if (!char.IsLetter(Peek())) return Number.Read(While(c => char.IsAsciiDigit(c) || c == '.'));

        var name = While(char.IsLetterOrDigit);
        return Take('(') ? Call(name) : Number.Read(variable(name) ?? throw new Mistake($"no variable '{name}' in '{text}'"));
    }

    string While(Func<char, bool> belongs)
    {
        var start = next;
        while (next < text.Length && belongs(text[next])) next++;
        return next > start ? text[start..next] : throw Wrong();
    }

    float Call(string function)
    {
        var values = new List<float> { Added() };
        while (Take(',')) values.Add(Added());
        Expect(')');
        return function switch
        {
            "sin" => MathF.Sin(values[0] * MathF.PI / 180),
            "cos" => MathF.Cos(values[0] * MathF.PI / 180),
            "abs" => MathF.Abs(values[0]),
            "floor" => MathF.Floor(values[0]),
            "min" => values.Min(),
            "max" => values.Max(),
            "rnd" => Chance((int)(values[0] * 97 + (values.Count > 1 ? values[1] * 7919 : 0))),
            _ => throw new Mistake($"no function '{function}' in '{text}'"),
        };
    }

    /// <summary>
    /// Returns a pseudo-random value from 0 to 1 that depends on the number only, so that a drawing always looks the same.
    /// </summary>
    static float Chance(int number)
    {
        var h = (uint)number * 2654435761u;
        h ^= h >> 15;
        h *= 2246822519u;
        h ^= h >> 13;
        return (h & 0xffff) / 65536f;
    }
}
