namespace Cubegrove.Game.Events;

/// <summary>Base of particle effects over the home screen that are visible only in one season.</summary>
public abstract class FestiveAir : Node
{
    /// <summary>Seconds until the next check whether the season has begun or ended.</summary>
    const float CheckSeconds = 10;

    readonly Node mGroup;
    readonly Func<bool> isSeason;

    protected FestiveAir(string effect, Func<bool> isSeason)
    {
        this.isSeason = isSeason;
        Add(mGroup = EffectLayer(effect));
    }

    protected override void OnShown()
    {
        Festivals.Instance.Changed += Refresh;
        Every(CheckSeconds, Refresh);
    }

    protected override void OnHidden() => Festivals.Instance.Changed -= Refresh;

    void Refresh() => mGroup.Active = isSeason();
}

public sealed class ChristmasSnowWidget() : FestiveAir("snowfall", static () => Festivals.Instance.IsSnowing);

/// <summary>Confetti during the anniversary of the game.</summary>
public sealed class AnniversaryEffect() : FestiveAir("anniversary-air", static () => Festivals.Instance.IsOn(Festival.Anniversary));
