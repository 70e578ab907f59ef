namespace Cubegrove.Game.Events;

/// <summary>Leads to the pack of those days, which brings bells, too.</summary>
public sealed class PackButton : Button
{
    const string Pack = "FatherDayPackWindow";

    public PackButton() : base("shop/pack-2")
    {
        Width = 96;
        Add(Label(Violet, size: Small).Show("9.1~9.17").At(Bottom, over: 12));
    }

    protected override void OnCreated() => Clicked += static () =>
    {
        PlayClick();
        PanelHelper.ShowPanel(Pack);
    };

    /// <summary>By its window.</summary>
    public void Refresh(bool isOpen) => Active = isOpen && UIRefManager.Find(Pack) != null;
}
