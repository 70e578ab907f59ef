using Cubegrove.Game.Backend;
using Cubegrove.Game.Player;
using Cubegrove.Game.Rewards;
namespace Cubegrove.Game.Teams;

/// <summary>Shows the points of the team, the three chests that they open, and the contribution of each member.</summary>
public sealed partial class TeamTreasureWindow : TeamEventWindow, IHidesCoins
{
    /// <summary>Seconds in which the progress bar grows to a new value.</summary>
    const float GrowSeconds = 1;

    /// <summary>Progress that the bar shows at the moment.</summary>
    float shown;
    /// <summary>Progress to which the bar grows. Null until the first value is known, which is shown without an animation.</summary>
    int? goal;

    static TeamTreasureManager Treasure => TeamTreasureManager.Instance;
    static VantrelHelper Servers => VantrelHelper.Instance;

    protected override bool IsTimeToClaim => base.IsTimeToClaim || Treasure.AllComplete;
    protected override Action Detail => () => PanelHelper.ShowPanel<TeamTreasureJoinWindow>(window => window.Setup(Play));
    protected override (string Idle, string Late) Headings => ("TeamBattleNoContribution", "TeamTreasureNotParticipate");

    protected override void OnCreated()
    {
        base.OnCreated();
        foreach (var (chest, box) in mBoxList.Index())
        {
            box.Opened += () => OpenChest(chest);
            box.Tapped += () => ShowPrize(box, new("", Treasure.GetStagePrize(chest)));
        }
    }

    protected override void OnShown()
    {
        goal = null;
        base.OnShown();
    }

    protected override void Refresh()
    {
        base.Refresh();
        mHead.Active = Subject != "";
        mHead.Image = Treasure.AinStatus == TeamEventStatus.no_join ? "ui/plate-grey" : "ui/plate-violet";
        mTeamIcon.Show(Servers.TeamLogo);
        mTextTeamName.Show(Servers.TeamName);
        ShowMembers();
        GrowTo(Treasure.GetCappedProgress());
    }

    void GrowTo(int progress)
    {
        var isFirst = goal == null;
        if (isFirst || goal == progress) ShowProgress(isFirst ? progress : shown);
        else
        {
            mImageProgress.KillTweens();
            Tween.To(mImageProgress, GrowSeconds, float.Lerp, () => shown, ShowProgress, progress);
        }
        goal = progress;
    }

    /// <summary>Shows a progress. Chests that become available are animated.</summary>
    void ShowProgress(float progress)
    {
        shown = progress;
        var needs = Treasure.StageThresholds;
        var canOpen = Treasure.AinStatus == TeamEventStatus.normal;
        mImageProgress.Show((int)progress, needs[^1]);
        foreach (var (chest, box) in mBoxList.Index())
        {
            var wasReached = box.IsReached;
            box.Show(needs[chest], (float)needs[chest] / needs[^1], (int)progress >= needs[chest], Treasure.HasOpened(chest), canOpen);
            if (goal == null || wasReached || !box.IsReached) continue;
            mOverlay.Celebrate(box, "sound_turn_table_result");
            box.ShakeScale(.3f, .3f);
        }
    }

    void OpenChest(int chest)
    {
        PlayClick();
        if (!IsTimeValid) Servers.TellWhyTimeIsInvalid();
        else if (Treasure.AinStatus == TeamEventStatus.no_join) SimpleInfoTipWindow.Tell(Headings.Late);
        else if (Treasure.AinStatus != TeamEventStatus.normal) SimpleInfoTipWindow.Tell(Headings.Idle);
        else
        {
            var coinsBefore = PlayerDataManager.Instance.inventory.gold.Value;
            MultiItemGetWindow.Open(Treasure.ClaimStagePrize(chest).ToItems(), coinsBefore);
            Servers.CompleteTeamTreasure();
            Refresh();
        }
    }
}
