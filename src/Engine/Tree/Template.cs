namespace Cubegrove.Engine.Tree;

/// <summary>Something that can be made again and again under one name: a window, a piece, an effect.</summary>
public sealed record Template(string Name, Func<Node> Make)
{
    public override string ToString() => Name;
}
