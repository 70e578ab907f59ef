using System.Collections;
namespace Cubegrove.Baker;

/// <summary>
/// A table of commands, each with its name, its parameters (optional ones in brackets) and its function, which returns the
/// exit code.
/// </summary>
sealed class Commands : IEnumerable
{
    readonly List<(string Name, string[] Parameters, Func<string[], int> Run)> commands = [];

    public void Add(string name, string parameters, Func<string[], int> run) => commands.Add((name, parameters.Split(' '), run));

    public int Run(string[] words)
    {
        foreach (var (name, parameters, run) in commands)
        {
            var (given, required) = (words.Length - 1, parameters.Count(word => word[0] != '['));
            if (given >= required && given <= parameters.Length && words[0] == name) return run(words[1..]);
        }
        foreach (var (name, parameters, _) in commands) Console.Error.WriteLine($"baker {name} {string.Join(' ', parameters)}");
        return 2;
    }

    IEnumerator IEnumerable.GetEnumerator() => commands.GetEnumerator();
}
