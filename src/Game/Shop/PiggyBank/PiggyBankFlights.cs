using System.Numerics;
using Cubegrove.Game.Events;
namespace Cubegrove.Game.Shop;

/// <summary>Animates coins that fly in a wide curve into the piggy bank on the home screen.</summary>
public sealed class PiggyBankCollectObject : Node
{
    const float Seconds = .75f;
    /// <summary>How far the curve bends to the side, relative to the distance.</summary>
    const float Bend = 1.5f;

    public PiggyBankCollectObject() => Add(new Sprite("ui/coins-3"));

    /// <summary>Moves new coins from the given position, measured like <see cref="Node.OnStage"/>, to the piggy bank.</summary>
    public static void FlyFrom(Vector2 position, Action? done)
    {
        if (HomeEntry.Of(PiggyBankManager.Instance)?.Nearest<WindowBase>() is not { } home)
        {
            done?.Invoke();
            return;
        }
        var (overlay, coins) = (Overlay(), new PiggyBankCollectObject());
        home.Add(overlay.With(coins));
        RunningGame.Current.Screen.Layout();
        coins.Position = coins.PositionAt(position);
        coins.FlyToPiggyBank(() =>
        {
            overlay.Destroy();
            done?.Invoke();
        });
    }

    /// <summary>Moves this node to the piggy bank. If the home screen shows none, the animation ends at once.</summary>
    public void FlyToPiggyBank(Action? done)
    {
        if (HomeEntry.Of(PiggyBankManager.Instance) is not { } bank)
        {
            Arrive(done);
            return;
        }
        var target = PositionOn(bank);
        this.FlyTo(target, new(Position.X + Bend * Vector2.Distance(Position, target), target.Y), Seconds).Then(() =>
        {
            bank.Pulse();
            Arrive(done);
        });
        ScaleTo(.7f, Seconds);
    }

    void Arrive(Action? done)
    {
        Active = false;
        done?.Invoke();
    }
}

/// <summary>
/// Animates a single coin that drops from above. If it is hidden during the animation, it is destroyed, and the callback isn't called.
/// </summary>
public sealed class PiggyBankCoinElement : Node
{
    const float Seconds = 1, High = 400;

    public PiggyBankCoinElement() => Add(new Sprite("ui/coin"));

    public void FlyTo(Vector2 target, Action? done) =>
        this.FlyTo(target, new((Position.X + target.X) / 2, MathF.Max(Position.Y, target.Y) + High), Seconds).Then(() =>
        {
            Destroy();
            done?.Invoke();
        });

    protected override void OnHidden() => Destroy();
}
