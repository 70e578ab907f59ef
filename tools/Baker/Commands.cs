using System.Collections;
namespace Cubegrove.Baker;

/// <summary>A table of commands: a name, the words it takes (those in brackets may be left out), and what it does. It ends with an exit code.</summary>
sealed class Commands : IEnumerable
{
    readonly List<(string Name, string[] Takes, Func<string[], int> Run)> commands = [];

    public void Add(string name, string takes, Func<string[], int> run) => commands.Add((name, takes.Split(' '), run));

    public int Run(string[] words)
    {
        foreach (var (name, takes, run) in commands)
            if (words.Length > 0 && words[0] == name && words.Length - 1 <= takes.Length && words.Length - 1 >= takes.Count(word => word[0] != '[')) return run(words[1..]);
        foreach (var (name, takes, _) in commands) Console.Error.WriteLine($"baker {name} {string.Join(' ', takes)}");
        return 2;
    }

    IEnumerator IEnumerable.GetEnumerator() => commands.GetEnumerator();
}
