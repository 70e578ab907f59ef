namespace Cubegrove.Engine.Tree;

/// <summary>A named factory for nodes that are created repeatedly, such as windows, pieces and effects.</summary>
public sealed record Template(string Name, Func<Node> Make)
{
    public override string ToString() => Name;
}
