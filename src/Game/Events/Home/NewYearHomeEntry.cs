using Cubegrove.Game.Shop;
namespace Cubegrove.Game.Events;

/// <summary>Button of the New Year packs, below the name of the holiday.</summary>
public sealed class NewYearHomeEntry : HolidayHomeEntry
{
    readonly Space mFireworks = EffectLayer("new-year-fireworks");

    public NewYearHomeEntry(MotherDayPackManager pack) : base("HappyNewYear", pack, buttons: [pack]) => mGroup.Add(mFireworks);

    /// <summary>Also shows fireworks during the New Year bell contest.</summary>
    protected override void Refresh()
    {
        base.Refresh();
        mFireworks.Active = CollectActivityNewYear2023Manager.Instance.IsValid;
    }
}
