using System.Collections;
namespace Cubegrove.Baker;

/// <summary>
/// A table of commands, each with its name, its parameters (optional ones in brackets) and its function, which returns the
/// exit code.
/// </summary>
sealed class Commands : IEnumerable
{
    readonly List<(string Name, string[] Takes, Func<string[], int> Run)> commands = [];

    public void Add(string name, string takes, Func<string[], int> run) => commands.Add((name, takes.Split(' '), run));

    public int Run(string[] words)
    {
        foreach (var (name, takes, run) in commands)
        {
            var (given, required) = (words.Length - 1, takes.Count(word => word[0] != '['));
            if (given >= required && given <= takes.Length && words[0] == name) return run(words[1..]);
        }
        foreach (var (name, takes, _) in commands) Console.Error.WriteLine($"baker {name} {string.Join(' ', takes)}");
        return 2;
    }

    IEnumerator IEnumerable.GetEnumerator() => commands.GetEnumerator();
}
