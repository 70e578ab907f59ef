namespace Cubegrove.Game.Board;

/// <summary>Shows the units of power that fly from removed cubes to a big rocket of their colour.</summary>
public sealed class BigRocketPowerCollectWindow : BoardOverlay
{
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

    void Launch(FlyingItemRecord power, int order) =>
        Launch(new RocketPowerCollectElement(power.color, ToOverlay(power.from))).FlyTo(ToOverlay(power.to), order, () =>
        {
            Board.AddRocketPower(power.pieceIndex);
            AudioManager.Instance.PlaySound("sound_button_clicked");
        });
}
