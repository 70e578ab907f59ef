using System.Runtime.InteropServices;
using Cubegrove.Engine.Ui;
namespace Cubegrove.Engine.Tree;

/// <summary>
/// A node of the scene tree: a window, a row, a piece on the board, an effect. It can have children and draw something.
/// This file contains the tree itself; the others contain layout, appearance, touch and animation.
/// </summary>
public partial class Node : Component
{
    readonly List<Node> children = [];
    readonly List<Behaviour> behaviours = [];
    bool active = true;

    /// <summary>Optional name, for Find and for debugging.</summary>
    public string Name = "";

    public Node? Parent { get; private set; }

    /// <summary>Children in drawing order. Destroyed ones are inactive, but stay in the list until the end of the step.</summary>
    public ReadOnlySpan<Node> Children => CollectionsMarshal.AsSpan(children);

    /// <summary>False removes the node and its children from layout, drawing and touch, and stops their updates.</summary>
    public bool Active
    {
        get => active && !IsDestroyedItself;
        set
        {
            active = value;
            Refresh();
        }
    }

    /// <summary>Adds nodes after the existing children. They are removed from their previous parents.</summary>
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

    /// <summary>Makes this the last child of its parent, which is drawn over its siblings.</summary>
    public void ToFront() => ToPlace(Parent!.children.Count - 1);
    public void ToBack() => ToPlace(0);

    void ToPlace(int place)
    {
        Parent!.children.Remove(this);
        Parent.children.Insert(place, this);
    }

    /// <summary>Finds a child by name, or a node further down by its path, such as "group/open". Inactive nodes are included.</summary>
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

    /// <summary>Returns all nodes and behaviours of a type in this tree, including this node and inactive ones.</summary>
    public IEnumerable<T> All<T>() where T : class
    {
        if (this is T itself) yield return itself;
        foreach (var behaviour in behaviours)
            if (behaviour is T found) yield return found;
        foreach (var child in children)
            foreach (var found in child.All<T>()) yield return found;
    }

    /// <summary>Removes this node from its parent. It can be added again.</summary>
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

    /// <summary>Attaches a behaviour to this node and returns it.</summary>
    public T Attach<T>(T behaviour) where T : Behaviour
    {
        behaviour.Node = this;
        behaviours.Add(behaviour);
        behaviour.Refresh();
        return behaviour;
    }

    /// <summary>Returns the attached behaviour of a type, or null.</summary>
    public T? Get<T>() where T : class
    {
        foreach (var behaviour in behaviours)
            if (behaviour is T found && !behaviour.Destroyed) return found;
        return null;
    }

    /// <summary>Searches from this node upwards for the first node that is of this type or has a behaviour of this type.</summary>
    public T? Nearest<T>() where T : class
    {
        for (var node = this; node != null; node = node.Parent)
            if ((node.Get<T>() ?? node as T) is { } found) return found;
        return null;
    }

    internal void Detach(Behaviour behaviour) => behaviours.Remove(behaviour);

    internal override Component? Above => Parent;

    bool ShouldBeShown => Active && (Parent == null ? this is Screen : Parent.Shown);

    internal override void Refresh()
    {
        if (ShouldBeShown == Shown) return;
        if (Shown) Hide();
        else
        {
            Create();                                        // creates the whole subtree before any part of it is shown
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

    internal override void RemoveFromTree()
    {
        End();
        Parent?.children.Remove(this);
    }

    internal override void End()
    {
        base.End();
        EachPart(static part => part.End());
    }

    /// <summary>
    /// Calls a function for all behaviours, then for all children. The function can be called several times for a node: if a
    /// call moves nodes within the list, the list is started again, so that none is left out.
    /// </summary>
    void EachPart(Action<Component> call)
    {
        Each(behaviours, call);
        Each(children, call);

        static void Each<T>(List<T> parts, Action<Component> call) where T : Component
        {
            for (var i = 0; i < parts.Count; i++)
            {
                var part = parts[i];
                call(part);
                if (i < parts.Count && parts[i] != part) i = -1;
            }
        }
    }
}
