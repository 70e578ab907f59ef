namespace Cubegrove.Game.Player;

/// <summary>Names for those who never chose one: those of content/config/People.txt, which says who is called so where.</summary>
public sealed class RandomNameTable
{
    readonly string[] names = [.. from line in (GameUtils.ReadConfig("People.txt") ?? "").Split('\n', StringSplitOptions.RemoveEmptyEntries) where line[0] != '#' from name in line.Split('|')[0].Trim().Split(' ').Skip(3) select name];

    public static RandomNameTable Instance => RunningGame.Get<RandomNameTable>();

    public string GetRandomName() => names.Length == 0 ? "" : names[Dice.Looks.Below(names.Length)];

    /// <summary>Always the same one for a number.</summary>
    public string GetName(int index) => names.Length == 0 ? "" : names[index % names.Length];
}
