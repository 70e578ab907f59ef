namespace Cubegrove.Game.Events;

partial class LavaActivityDetailWindow
{
    readonly LavaCrowd mContent = new(width: 400, rows: 1);
    readonly Node[] mObj_List;
    readonly TextButton mButtonContinue = Button(Green, "Continue", size: Large);

    public LavaActivityDetailWindow() : base("LavaTittle") => Fill(
    [
        mContent,
        .. mObj_List =
        [
            Rule(1, Paragraph().Localise("LavaIntro1", LavaActivityManager.ParticipantCount)),
            Rule(2, Paragraph("LavaIntro2")),
            Rule(3, Paragraph().Localise("LavaIntro3", new Amount(LavaActivityManager.SharedCoins))),
            Rule(4, Paragraph().Localise("LavaIntro4", LavaActivityManager.Stages)),
        ],
        Buttons(mButtonContinue),
    ]);

    static Node Rule(int number, Text text)
    {
        var badge = Badge(Violet);
        badge.Caption.Show(number);
        return Plate(Cream, badge, text.Wide());
    }
}

/// <summary>Explains how players cross the lava, and shows some of the participants.</summary>
public sealed partial class LavaActivityDetailWindow : WindowBase
{
    protected override void OnCreated() => mButtonContinue.Clicked += OnClose;

    protected override void OnShown()
    {
        var users = LavaActivityManager.Instance.GetUsers();
        foreach (var user in mContent.Show(LavaActivityManager.Instance.GetRoundListA(0).Select(id => users[id]))) user.Active = true;
        GameUtils.Reveal(mObj_List);
    }
}
