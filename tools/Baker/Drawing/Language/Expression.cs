namespace Cubegrove.Baker.Drawing.Language;

/// <summary>
/// Evaluates an expression in braces. It can contain + - * / % ( ), numbers, variables, and the functions sin, cos (in
/// degrees), rnd, abs, min, max and floor.
/// </summary>
ref struct Expression(string text, Func<string, string?> variable)
{
    int next;

    public static float Evaluate(string text, Func<string, string?> variable)
    {
        var expression = new Expression(text, variable);
        var value = expression.Sum();
        return expression.Peek() == End ? value : throw expression.Error();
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
        if (!Take(sign)) throw Error();
    }

    readonly Mistake Error() => new($"the expression '{text}' has an error at '{text[Math.Min(next, text.Length)..]}'");

    float Sum()
    {
        var value = Product();
        while (true)
            if (Take('+')) value += Product();
            else if (Take('-')) value -= Product();
            else return value;
    }

    float Product()
    {
        var value = Factor();
        while (true)
            if (Take('*')) value *= Factor();
            else if (Take('/')) value /= Factor();
            else if (Take('%')) value = Remainder(value, Factor());
            else return value;
    }

    /// <summary>Returns a remainder that is never negative, so that patterns continue to the left of 0.</summary>
    static float Remainder(float value, float by) => value - by * MathF.Floor(value / by);

    float Factor()
    {
        if (Take('-')) return -Factor();
        if (Take('('))
        {
            var value = Sum();
            Expect(')');
            return value;
        }
        if (!char.IsLetter(Peek())) return Number.Read(While(c => char.IsAsciiDigit(c) || c == '.'));

        var name = While(char.IsLetterOrDigit);
        return Take('(') ? Call(name) : Number.Read(variable(name) ?? throw new Mistake($"there is no variable '{name}' in '{text}'"));
    }

    string While(Func<char, bool> belongs)
    {
        var start = next;
        while (next < text.Length && belongs(text[next])) next++;
        return next > start ? text[start..next] : throw Error();
    }

    float Call(string function)
    {
        var values = new List<float> { Sum() };
        while (Take(',')) values.Add(Sum());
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
            _ => throw new Mistake($"there is no function '{function}' in '{text}'"),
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
