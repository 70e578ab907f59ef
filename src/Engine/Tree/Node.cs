using System.Runtime.InteropServices;
using Cubegrove.Engine.Ui;
namespace Cubegrove.Engine.Tree;

/// <summary>
/// Anything in a scene: a window, a row, a piece, an effect. It has a place among others, perhaps children, perhaps something to draw.
/// This file says how it lives in the tree; the others say how it is laid out, how it looks, how it is touched and how it moves.
/// </summary>
public partial class Node : Component
{
    readonly List<Node> children = [];
    readonly List<Behaviour> behaviours = [];
    bool active = true;

    /// <summary>Only some have one: to be found by it, or to be told apart.</summary>
    public string Name = "";

    public Node? Parent { get; private set; }

    /// <summary>Those that were destroyed stay, inactive, until the end of the step.</summary>
    public ReadOnlySpan<Node> Children => CollectionsMarshal.AsSpan(children);

    /// <summary>An inactive node takes no room, is not drawn, feels no pointer, and nothing in it runs.</summary>
    public bool Active
    {
        get => active && !IsDestroyedItself;
        set
        {
            active = value;
            Refresh();
        }
    }

    /// <summary>Takes nodes in, behind those it has; they leave the parent they had.</summary>
    public Node Add(params ReadOnlySpan<Node> nodes)
    {
        foreach (var node in nodes)
        {
            node.Parent?.children.Remove(node);
            node.Parent = this;
            children.Add(node);
            node.Refresh();
        }
        return this;
    }

    /// <summary>Drawn after, and so over, all its siblings.</summary>
    public void ToFront() => ToPlace(Parent!.children.Count - 1);
    public void ToBack() => ToPlace(0);

    void ToPlace(int place)
    {
        Parent!.children.Remove(this);
        Parent.children.Insert(place, this);
    }

    /// <summary>A child by its name, or one further down by its path: "group/open". Inactive ones count.</summary>
    public Node? Find(string path)
    {
        Node? node = this;
        foreach (var name in path.AsSpan().Split('/')) node = node?.Child(path.AsSpan()[name]);
        return node;
    }

    Node? Child(ReadOnlySpan<char> name)
    {
        foreach (var child in children)
            if (name.SequenceEqual(child.Name) && !child.IsDestroyedItself) return child;
        return null;
    }

    /// <summary>Everything of that kind in its tree, itself and inactive ones included.</summary>
    public IEnumerable<T> All<T>() where T : class
    {
        if (this is T itself) yield return itself;
        foreach (var behaviour in behaviours)
            if (behaviour is T found) yield return found;
        foreach (var child in children)
            foreach (var found in child.All<T>()) yield return found;
    }

    /// <summary>Leaves its parent, and can be added again.</summary>
    public void Remove()
    {
        Parent?.children.Remove(this);
        Parent = null;
        Refresh();
    }

    /// <summary>Destroys all children.</summary>
    public void Clear()
    {
        foreach (var child in Children) child.Destroy();
    }

    /// <summary>Lets a behaviour join this node.</summary>
    public T Attach<T>(T behaviour) where T : Behaviour
    {
        behaviour.Node = this;
        behaviours.Add(behaviour);
        behaviour.Refresh();
        return behaviour;
    }

    /// <summary>The behaviour of that kind that joined this node, if any.</summary>
    public T? Get<T>() where T : class
    {
        foreach (var behaviour in behaviours)
            if (behaviour is T found && !behaviour.Destroyed) return found;
        return null;
    }

    /// <summary>The first one from here up the tree that has a behaviour that is such a thing, or is one itself.</summary>
    public T? Nearest<T>() where T : class
    {
        for (var node = this; node != null; node = node.Parent)
            if ((node.Get<T>() ?? node as T) is { } found) return found;
        return null;
    }

    internal void LetGo(Behaviour behaviour) => behaviours.Remove(behaviour);

    internal override Component? Above => Parent;

    bool ShouldBeShown => Active && (Parent == null ? this is Screen : Parent.Shown);

    internal override void Refresh()
    {
        if (ShouldBeShown == Shown) return;
        if (Shown) Hide();
        else
        {
            Create();                                        // all of it, before any of it is shown
            if (!ShouldBeShown) return;
            Show();
        }
        EachPart(static part => part.Refresh());
    }

    internal override void Create()
    {
        if (!Active) return;
        base.Create();
        EachPart(static part => part.Create());
    }

    internal override void Leave()
    {
        End();
        Parent?.children.Remove(this);
    }

    internal override void End()
    {
        base.End();
        EachPart(static part => part.End());
    }

    /// <summary>Its behaviours, then its children. What is told may change the tree: then that row is gone through again.</summary>
    void EachPart(Action<Component> tell)
    {
        Each(behaviours, tell);
        Each(children, tell);

        static void Each<T>(List<T> parts, Action<Component> tell) where T : Component
        {
            for (var i = 0; i < parts.Count; i++)
            {
                var part = parts[i];
                tell(part);
                if (i < parts.Count && parts[i] != part) i = -1;
            }
        }
    }
}
