namespace Cubegrove.Game.Events;

/// <summary>Told of the two weeks full of gold levels.</summary>
public sealed class GoldLevelIntroWindow : WindowBase
{
    readonly Button mButtonContinue = Button(Green, "Continue", size: Large);

    public GoldLevelIntroWindow() : base("GoldLevelTitle") =>
        Fill(Showcase(Blue, "ui/coins-4"), Heading().Show("6.28~7.11"), Paragraph("GoldLevelDesc", Large), Buttons(mButtonContinue));

    protected override void OnCreated() => mButtonContinue.Clicked += OnClose;
}
