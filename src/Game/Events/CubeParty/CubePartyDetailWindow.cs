using Cubegrove.Game.Map;
namespace Cubegrove.Game.Events;

partial class CubePartyDetailWindow
{
    readonly Text mTextDesc_1 = Paragraph(size: Large);
    readonly CubePartyProgress mCubePartyProgress = new();
    readonly Node mGrandPrize = new() { Width = 90, Height = 90 };
    readonly TextButton mButtonToPlay = Button(Green, "Play", size: Large);

    public CubePartyDetailWindow() : base("CubeParty") => Fill(
        new Picture("cube-party/invitation") { Width = 500 },
        Countdown.New(CubePartyManager.Instance.GetRemainingSeconds),
        mTextDesc_1,
        mCubePartyProgress,
        Plate(Cream, Column(Heading("GrandPrize").Wide(), Paragraph("GrandPrizeDesc").Wide()).Gap(Small).Wide(), mGrandPrize),
        Buttons(mButtonToPlay));
}

/// <summary>Explains the current stage of the party, and shows the prize of the final stage.</summary>
public sealed partial class CubePartyDetailWindow : WindowBase
{
    static CubePartyManager Party => CubePartyManager.Instance;

    protected override void OnCreated() => mButtonToPlay.OnTap(() =>
    {
        SetOnClosed(null);                                   // the window that opened this one doesn't come back
        Close(static () => MainGroup_Home.Instance?.PlayNextLevel());
    });

    protected override void OnShown()
    {
        var last = Party.Stages[^1];
        var stage = Party.CurrentStage ?? last;
        mTextDesc_1.Localise(CubePartyTargets.RulesOf(stage.Kind), new Amount(stage.Target));
        mCubePartyProgress.Show();
        mGrandPrize.Clear();
        mGrandPrize.Add(Item(last.DisplayedPrize, Large));
    }
}
