using System.Numerics;
namespace Cubegrove.Game.Board;

/// <summary>Power flies from cubes to the big rocket of their colour. It fires when all of it has arrived.</summary>
public sealed class BigRocketPowerCollectWindow : BoardOverlay
{
    const float Speed = 1500, Dip = 300;

    readonly List<FlyingItemRecord> waiting = [];

    public static BigRocketPowerCollectWindow? Instance => RunningGame.Find<BigRocketPowerCollectWindow>();

    public override int InFlight => waiting.Count + base.InFlight;

    public void Enqueue(FlyingItemRecord power) => waiting.Add(power);

    public override void ResetForLevel()
    {
        base.ResetForLevel();
        waiting.Clear();
    }

    protected override void OnLateUpdate()
    {
        if (waiting.Count == 0) return;
        foreach (var power in waiting)
            if (power.delay > 0) power.delay -= Clock.Passed;
        foreach (var batch in waiting.FindAll(static power => power.delay <= 0).GroupBy(static power => power.color))
            foreach (var (order, power) in batch.OrderBy(static power => power.from.Y).Index()) Launch(power, order);
        waiting.RemoveAll(static power => power.delay <= 0);
    }

    /// <summary>In an arch from below, each later one slower.</summary>
    void Launch(FlyingItemRecord power, int order)
    {
        var spark = Launch(new Flight($"board/power-{power.color}", PointOf(power.from)));
        spark.ToBack();
        Vector2 start = spark.Position, target = PointOf(power.to);
        var control = new Vector2((start.X + target.X) / 2, MathF.Min(start.Y, target.Y) - Dip);
        var seconds = spark.SecondsTo(target, control, Speed) + .1f * order;
        spark.ScaleTo(spark.Scale / 2, seconds);
        spark.FlyTo(target, control, seconds).Then(() => spark.Land(() =>
        {
            Board.AddRocketPower(power.pieceIndex);
            AudioManager.Instance.PlaySound("sound_button_clicked");
        }));
    }
}
