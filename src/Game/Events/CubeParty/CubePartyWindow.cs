using Cubegrove.Game.Services;
namespace Cubegrove.Game.Events;

partial class CubePartyWindow
{
    readonly Button mButtonDetail = RoundButton(Blue, "ui/info");
    readonly CubePartyProgress mCubePartyProgress = new();
    readonly UIWarpContent<CubePartyElement> mScrollRect = List<CubePartyElement>();

    public CubePartyWindow() : base("CubeParty") => Fill(
        new Node { Wide = true }.With(
            new DoubleTime(DoublePrizeManager.Instance.GetRemainingSeconds).In(Left),
            Countdown.New(CubePartyManager.Instance.GetRemainingSeconds),
            mButtonDetail.In(Right)),
        mCubePartyProgress,
        Well(mScrollRect).Tall());
}

/// <summary>Shows the player's progress and a list of all stages, the last one on top.</summary>
public sealed partial class CubePartyWindow : WindowBase
{
    static CubePartyManager Party => CubePartyManager.Instance;

    protected override void OnCreated()
    {
        mScrollRect.onInitializeItem = static (row, line) => row.Show(StageIn(line));
        mButtonDetail.OnTap(() =>
        {
            Active = false;
            PanelHelper.ShowPanel<CubePartyDetailWindow>(static window =>
                window.SetOnClosed(static () => PanelHelper.ShowPanel<CubePartyWindow>()));
        });
    }

    /// <summary>Converts the index of a line in the list to the index of its stage, and vice versa.</summary>
    static int StageIn(int line) => Party.Stages.Count - 1 - line;

    protected override void OnShown()
    {
        mCubePartyProgress.Show();
        mScrollRect.RefreshList(Party.Stages.Count);
        RunningGame.Current.Screen.Layout();                 // computes the length of the list
        mScrollRect.ScrollTo(Math.Max(0, StageIn(Party.CurStage)));
        AnalyticsSdkBridge.TrackEvent("ui_show", new() { ["ui_type"] = "cube_party" });
    }
}
