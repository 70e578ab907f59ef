using Cubegrove.Game.Player;
namespace Cubegrove.Game.Events;

/// <summary>Explains the rules, and shows the three stages with their prizes. Stages won on this weekend have a tick.</summary>
public sealed class SpaceMissionDetailWindow : RevealWindow
{
    readonly Bar mImageProgress;
    readonly SpaceMissionStep[] mSteps;

    public SpaceMissionDetailWindow() : this([.. SpaceMissionManager.Stages.Select(static stage => new SpaceMissionStep(stage))], Bar()) { }

    SpaceMissionDetailWindow(SpaceMissionStep[] steps, Bar progress) : base(
        "SpaceMissionTittle",
        Sentence("SpaceMissionInfoDesc1"), Grid(steps.Length, steps), progress, Sentence("SpaceMissionInfoDesc2")) =>
        (mSteps, mImageProgress) = (steps, progress);

    static Text Sentence(string say) => new Text(Styles.Label(Violet, Large)) { Lines = 3, Width = 620 }.Say(say);

    protected override void OnCreated()
    {
        base.OnCreated();
        foreach (var step in mSteps) step.Chest.OnTap(() => mBubble.ShowPrizes(step.Chest, step.Stage.Prize.Goods.ToPrizes()));
    }

    protected override void OnShown()
    {
        base.OnShown();
        var done = SpaceMissionManager.Instance.StagesWon;
        mImageProgress.Show(done, mSteps.Length);
        foreach (var (place, step) in mSteps.Index()) step.IsDone = place < done;
    }
}

/// <summary>Shows a stage of the mission: its planet, its prize, and a tick if it is won.</summary>
sealed class SpaceMissionStep : Element
{
    readonly Picture mTick = Picture("ui/check", Large);

    public MissionStage Stage { get; }
    public Button Chest { get; }

    public SpaceMissionStep(MissionStage stage)
    {
        (Stage, Chest) = (stage, PictureButton(stage.Prize.Chest, Huge));
        Fill(Column(
            new Picture($"space/planet-{stage.Planet}") { Width = 200 }.With(mTick.At(BottomRight, over: -30)),
            Label(Violet, stage.Name, Large),
            Chest));
    }

    public bool IsDone { set => mTick.Active = value; }
}
