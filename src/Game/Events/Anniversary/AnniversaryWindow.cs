using Cubegrove.Game.Player;
namespace Cubegrove.Game.Events;

/// <summary>Base of the windows of both parties: a globe fills with what is collected, and when it is full there is a prize.</summary>
public abstract partial class AnniversaryWindow : PrizeWindow
{
    const int Fullest = 4;

    readonly AnniversaryManager party;
    readonly string rules;

    protected override void OnCreated()
    {
        mGlobe.Attach(new Breathing());
        mButtonDetail.OnTap(() => PanelHelper.ShowPanel(rules));
    }

    protected override void OnShown()
    {
        party.IncrementPopCount();
        mGetPrizeWidget.Active = false;
        base.OnShown();
    }

    protected override void Refresh()
    {
        base.Refresh();
        mButtonPlay.Caption.Say("Go");
        mProgress.Refresh();
        mTextAllIsComplete.Active = party.CurrentStage == null;
        var part = party.CurrentStage is { } stage ? Math.Min(1, party.ProgressInCurStage / (float)stage.Target) : 1;
        mGlobe.Image = $"anniversary/{party.Theme}-{(int)MathF.Ceiling(part * Fullest)}";
    }

    protected override RewardBundle ClaimPrize() => party.ClaimPrize();

    /// <summary>The window stays: the prize of the next stage takes the place of this one.</summary>
    protected override void OnClaim()
    {
        var claimed = party.CurrentStage;
        if (claimed == null || !CanClaim) return;
        ClaimPrize();
        PlayerDataManager.Instance.NotifyGoldChanged(PlayerDataManager.Instance.inventory.gold);
        mGetPrizeWidget.Show(claimed.Shown, party.CurrentStage?.Shown, mProgress.Place, Refresh);
    }

    /// <summary>The back key also leaves a prize behind, which waits; but not one that is just handed over.</summary>
    protected override bool MayLeave => !mGetPrizeWidget.Active;
}

/// <summary>Blue cubes, in a room where Christmas is near.</summary>
public sealed class Anniversary2022Window() : AnniversaryWindow("CrazyChrismas", nameof(Anniversary2022DetailWindow), Anniversary2022Manager.Instance);

/// <summary>Red cubes, on the last night of the year.</summary>
public sealed class Anniversary2022Window_NewYear_2023() : AnniversaryWindow("CrazyNewYear", nameof(Anniversary2022DetailWindow_NewYear_2023), Anniversary2022NewYear2023Manager.Instance);
