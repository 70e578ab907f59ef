using Cubegrove.Engine.Effects;
using Cubegrove.Engine.Figures;
namespace Cubegrove.Game.Board;

/// <summary>An effect from a pool. It returns to the pool when its time is over.</summary>
public sealed class ParticleObject : ParticlePoolEntry, IUpdatable
{
    /// <summary>Number of drawing orders that each kind of effect can use for its parts.</summary>
    const int OrdersPerEffect = 20;
    const int UpdatePriority = 2;

    double startTime;

    public Template? template { get; private set; }
    public Node? instance { get; private set; }
    /// <summary>Duration in seconds. If it is 0, the effect plays until it is recycled.</summary>
    public float lifetime { get; private set; }

    public void Init(Template template, Node parent, float x, float y, int sortingLayer, float lifetime)
    {
        if (instance is null or { Destroyed: true })
        {
            instance = template.Make();
            instance.Layer = sortingLayer;
            AssignSortingOrders(template);
        }
        (this.template, this.lifetime, startTime) = (template, lifetime, Clock.Time);
        instance.Position = new(x, y);
        foreach (var figure in instance.All<Figure>()) figure.Reset();
        parent.Add(instance);
        instance.Active = true;
        UpdateManager.Instance.Add(this, UpdatePriority);
    }

    /// <summary>
    /// Sets the drawing order of the parts. Each kind of effect has its own range of orders, so that the parts of two effects don't mix.
    /// Kinds that were played for the first time later are in front.
    /// </summary>
    void AssignSortingOrders(Template template)
    {
        var ranges = RunningGame.Get<OrderRanges>();
        if (!ranges.TryGetValue(template.Name, out var first)) ranges[template.Name] = first = OrdersPerEffect * ranges.Count;
        var parts = instance!.All<Node>().Where(part => part == instance || part.Order != null).OrderBy(part => part.Order ?? 0).ToArray();
        foreach (var (place, part) in parts.Index()) part.Order = first + Math.Min(place, OrdersPerEffect - 1);
    }

    /// <summary>The first drawing order of each kind of effect, by its name.</summary>
    sealed class OrderRanges : Dictionary<string, int>;

    public void OnUpdate()
    {
        if (instance!.Destroyed) UpdateManager.Instance.Remove(this);          // its scene has ended
        else if (lifetime > 0 && Clock.Time >= startTime + lifetime) ParticleMgr.Instance.Recycle(this);
    }

    public override void Reset()
    {
        foreach (var effect in instance!.All<Effect>()) effect.StopAndClear();
        instance.Active = false;
        ParticleMgr.GetRoot().Add(instance);
        lifetime = 0;
        UpdateManager.Instance.Remove(this);
    }
}
