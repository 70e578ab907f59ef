using Cubegrove.Game.Player;
namespace Cubegrove.Game.Events;

/// <summary>
/// Explains the rules of the space mission, and shows the three stages with their prizes. Stages won on this weekend have a tick.
/// </summary>
public sealed class SpaceMissionDetailWindow : RevealWindow
{
    readonly Bar mImageProgress;
    readonly MissionStageElement[] mStages;

    public SpaceMissionDetailWindow()
        : this([.. SpaceMissionManager.Stages.Select(static stage => new MissionStageElement(stage))], Bar()) { }

    SpaceMissionDetailWindow(MissionStageElement[] stages, Bar progress) : base(
        "SpaceMissionTittle",
        Sentence("SpaceMissionInfoDesc1"), Grid(stages.Length, stages), progress, Sentence("SpaceMissionInfoDesc2")) =>
        (mStages, mImageProgress) = (stages, progress);

    static Text Sentence(string textKey) => new Text(Styles.Label(Violet, Large)) { Lines = 3, Width = 620 }.Localise(textKey);

    protected override void OnCreated()
    {
        base.OnCreated();
        foreach (var element in mStages) element.Chest.OnTap(() => mBubble.ShowPrizes(element.Chest, element.Stage.Prize.Goods.ToPrizes()));
    }

    protected override void OnShown()
    {
        base.OnShown();
        var done = SpaceMissionManager.Instance.StagesWon;
        mImageProgress.Show(done, mStages.Length);
        foreach (var (i, stage) in mStages.Index()) stage.IsDone = i < done;
    }
}

/// <summary>Shows a stage of the mission: its planet, its prize, and a tick if it is won.</summary>
sealed class MissionStageElement : Element
{
    readonly Picture mTick = Picture("ui/check", Large);

    public MissionStage Stage { get; }
    public Button Chest { get; }

    public MissionStageElement(MissionStage stage)
    {
        (Stage, Chest) = (stage, PictureButton(stage.Prize.Chest, Huge));
        Fill(Column(
            new Picture($"space/planet-{stage.Planet}") { Width = 200 }.With(mTick.At(BottomRight, over: -30)),
            Label(Violet, stage.Name, Large),
            Chest));
    }

    public bool IsDone { set => mTick.Active = value; }
}
