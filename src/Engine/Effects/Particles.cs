using System.Numerics;
using System.Runtime.InteropServices;
using Cubegrove.Engine.Pictures;
using Cubegrove.Engine.Ui;
namespace Cubegrove.Engine.Effects;

/// <summary>The live particles of one effect layer. Distances are in board cells; y grows upwards.</summary>
sealed class Particles(EffectLayer layer)
{
    struct Particle
    {
        public Vector2 At, Speed;
        public float Turn, Spin, Age, Life, Size, Alpha;
    }

    readonly List<Particle> particles = [];
    readonly PictureInfo picture = RunningGame.Current.Assets.Picture(layer.Sprite);
    readonly PictureInfo? gloss = layer.Gloss == "" ? null : RunningGame.Current.Assets.Picture(layer.Gloss);
    double fraction;                                         // due particles that are not emitted yet: less than one

    public EffectLayer Layer => layer;
    public bool Any => particles.Count > 0;

    public void Clear()
    {
        particles.Clear();
        fraction = 0;
    }

    /// <summary>
    /// Emits the particles that are due between two times of the effect. If the effect has moved from one point to another in
    /// this time, they are spread along its way.
    /// </summary>
    public void Emit(double before, double now, Vector2 from, Vector2 to)
    {
        if (layer.Count > 0)
        {
            if (before <= layer.At && layer.At < now) Add(layer.Count, from, to);
            return;
        }
        var end = layer.For > 0 ? layer.At + layer.For : float.MaxValue;
        fraction += layer.Rate * Math.Max(0, Math.Min(now, end) - Math.Max(before, layer.At));
        var due = (int)(fraction + Clock.Rounding);          // because of rounding errors, ten times 0.1 can be less than 1
        Add(due, from, to);
        fraction -= due;
    }

    void Add(int count, Vector2 from, Vector2 to)
    {
        for (var i = 1; i <= count; i++)
        {
            var (x, y) = MathF.SinCos(Pick(layer.Direction) * MathF.PI / 180);
            var (aside, ahead) = MathF.SinCos(Dice.Looks.Between(0, MathF.Tau));
            var scatter = new Vector2(aside, ahead) * layer.Around * MathF.Sqrt(Dice.Looks.Between(0, 1));
            particles.Add(new()
            {
                At = Vector2.Lerp(from, to, (float)i / count) + scatter,
                Speed = new Vector2(x, y) * Pick(layer.Speed),
                Spin = Pick(layer.Spin), Turn = layer.Spin == default ? 0 : Dice.Looks.Between(0, 360),
                Life = Pick(layer.Life), Size = Pick(layer.Size), Alpha = Pick(layer.Alpha),
            });
        }
    }

    static float Pick(Spread spread) => spread.From == spread.To ? spread.From : Dice.Looks.Between(spread.From, spread.To);

    public void Move(float seconds)
    {
        var kept = 0;
        var slower = MathF.Exp(-layer.Drag * seconds);
        var all = CollectionsMarshal.AsSpan(particles);
        foreach (var moving in all)
        {
            var particle = moving;
            particle.Age += seconds;
            if (particle.Age >= particle.Life) continue;
            particle.Speed = (particle.Speed - new Vector2(0, layer.Gravity * seconds)) * slower;
            particle.At += particle.Speed * seconds;
            particle.Turn += particle.Spin * seconds;
            all[kept++] = particle;
        }
        particles.RemoveRange(kept, particles.Count - kept);
    }

    /// <summary>
    /// Returns a value that changes over a particle's life. It grows quickly at first but shrinks slowly at first, so that a
    /// burst looks powerful.
    /// </summary>
    static float Change(float from, float? to, float part) =>
        to is not { } end ? from : float.Lerp(from, end, end > from ? Ease.OutQuad(part) : Ease.InQuad(part));

    public void Draw(DrawList list, uint colour)
    {
        foreach (ref readonly var particle in CollectionsMarshal.AsSpan(particles))
        {
            var part = particle.Age / particle.Life;
            var size = Change(particle.Size, layer.Size.End, part);
            var alpha = Math.Clamp(Change(particle.Alpha, layer.Alpha.End, part), 0, 1);
            if (size <= 0 || alpha == 0) continue;
            var turn = layer.LooksAhead ? MathF.Atan2(-particle.Speed.Y, particle.Speed.X) : particle.Turn * MathF.PI / 180;
            var length = size * (1 + layer.Stretch * particle.Speed.Length());
            var place = Matrix3x2.CreateTranslation(particle.At.X * list.Cell, -particle.At.Y * list.Cell);
            var previous = list.Enter(Matrix3x2.CreateScale(length, size) * Matrix3x2.CreateRotation(turn) * place, alpha);
            list.AddSprite(picture, null, layer.Tint ?? colour, layer.Glows);
            if (gloss != null) list.AddSprite(gloss, null, 0xffffff, additive: false);
            list.Leave(previous);
        }
    }
}
