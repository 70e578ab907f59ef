namespace Cubegrove.Game.Events;

/// <summary>Snow that falls over the home screen, as long as it is the season.</summary>
public sealed class ChristmasSnowWidget : Node
{
    const float LooksEvery = 10;

    readonly Node mSnowGroup = Air("snowfall");

    public ChristmasSnowWidget() => Add(mSnowGroup);

    protected override void OnShown()
    {
        Festivals.Instance.Changed += Refresh;
        Every(LooksEvery, Refresh);
    }

    protected override void OnHidden() => Festivals.Instance.Changed -= Refresh;

    void Refresh() => mSnowGroup.Active = Festivals.Instance.IsSnowing;
}
