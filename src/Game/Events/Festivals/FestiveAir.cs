namespace Cubegrove.Game.Events;

/// <summary>Something is in the air over the home screen, as long as it is the season.</summary>
public abstract class FestiveAir : Node
{
    const float LooksEvery = 10;

    readonly Node mGroup;
    readonly Func<bool> isSeason;

    protected FestiveAir(string effect, Func<bool> isSeason)
    {
        this.isSeason = isSeason;
        Add(mGroup = Air(effect));
    }

    protected override void OnShown()
    {
        Festivals.Instance.Changed += Refresh;
        Every(LooksEvery, Refresh);
    }

    protected override void OnHidden() => Festivals.Instance.Changed -= Refresh;

    void Refresh() => mGroup.Active = isSeason();
}

public sealed class ChristmasSnowWidget() : FestiveAir("snowfall", static () => Festivals.Instance.IsSnowing);

/// <summary>Confetti.</summary>
public sealed class AnniversaryEffect() : FestiveAir("anniversary-air", static () => Festivals.Instance.IsOn(Festival.Anniversary));
