using Cubegrove.Game.LevelFlow;
namespace Cubegrove.Game.Rankings;

/// <summary>Button of the competition in the level preview.</summary>
public sealed class NoviceStarEntryWidget : Button
{
    readonly Text mTextCountDown = Label(Violet, size: Small);
    readonly Badge mTextStarCollect_Ranking = Badge(Blue);

    static NoviceStarCompetitionManager Contest => NoviceStarCompetitionManager.Instance;

    public NoviceStarEntryWidget() : base("ui/star")
    {
        (Width, Active) = (96, false);
        Add(mTextCountDown.At(Bottom, over: 18), mTextStarCollect_Ranking.At(TopLeft, over: 6));
    }

    protected override void OnCreated() => this.OnTap(static () =>
    {
        if (!Contest.IsValid) return;
        if (Contest.Progress < 1) PanelHelper.ShowPanel<StarCollectNoticeWindow>();
        else PanelHelper.ShowPanel<NoviceStarCompetitionWindow>();
    });

    /// <summary>Called by the level preview each time it is shown.</summary>
    public void RefreshVisibility() => Active = Contest.IsValid;

    protected override void OnShown()
    {
        Every(1, () =>
        {
            RefreshVisibility();                             // the competition can end while the preview is open
            mTextCountDown.ShowTimeLeft(Contest.GetRemainingSeconds());
            mTextStarCollect_Ranking.Active = Contest.OwnPlace < 100;
            mTextStarCollect_Ranking.Caption.Show($"{Contest.OwnPlace + 1}");
        });
        KillTweens();
        this.FallIntoPlace();
    }
}
