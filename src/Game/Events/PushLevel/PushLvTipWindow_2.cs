namespace Cubegrove.Game.Events;

/// <summary>Says what crowns are good for, and nothing more.</summary>
public sealed class PushLvTipWindow_2 : WindowBase
{
    readonly Button mButtonContinue = Button(Green, "Continue", size: Large);

    public PushLvTipWindow_2() : base("MysteriousTreasure") => Fill(Paragraph("pushlvText2", Large), Buttons(mButtonContinue));

    protected override void OnCreated() => mButtonContinue.Clicked += OnClose;
}
