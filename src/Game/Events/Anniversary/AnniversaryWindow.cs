using Cubegrove.Game.Player;
namespace Cubegrove.Game.Events;

/// <summary>Base of the windows of both parties. A globe fills with collected cubes; when it is full, the prize can be claimed.</summary>
public abstract partial class AnniversaryWindow : PrizeWindow
{
    /// <summary>Number of the picture that shows the full globe; 0 is the empty one.</summary>
    const int FullGlobe = 4;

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
        mButtonPlay.Caption.Localise("Go");
        mProgress.Refresh();
        mTextAllIsComplete.Active = party.CurrentStage == null;
        var part = party.CurrentStage is { } stage ? Math.Min(1, party.ProgressInCurStage / (float)stage.Target) : 1;
        mGlobe.Image = $"anniversary/{party.Theme}-{(int)MathF.Ceiling(part * FullGlobe)}";
    }

    protected override RewardBundle ClaimPrize() => party.ClaimPrize();

    /// <summary>Claims the prize without closing the window, which then shows the next stage.</summary>
    protected override void OnClaim()
    {
        var claimed = party.CurrentStage;
        if (claimed == null || !CanClaim) return;
        ClaimPrize();
        mGetPrizeWidget.Show(claimed.DisplayedPrize, party.CurrentStage?.DisplayedPrize, mProgress.PrizeSlot, Refresh);
    }

    /// <summary>Keeps the window open only during the animation of a claimed prize. A prize can also be claimed later.</summary>
    protected override bool CanClose => !mGetPrizeWidget.Active;
}

/// <summary>Window of the Christmas party.</summary>
public sealed class Anniversary2022Window() : AnniversaryWindow(
    "CrazyChrismas", nameof(Anniversary2022DetailWindow), Anniversary2022Manager.Instance);

/// <summary>Window of the New Year party.</summary>
public sealed class Anniversary2022Window_NewYear_2023() : AnniversaryWindow(
    "CrazyNewYear", nameof(Anniversary2022DetailWindow_NewYear_2023), Anniversary2022NewYear2023Manager.Instance);
