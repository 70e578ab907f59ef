using Cubegrove.Game.Player;
using Cubegrove.Game.Rankings;
using Cubegrove.Game.Rewards;
namespace Cubegrove.Game.Events;

/// <summary>
/// Base of cards that show a race to a finish: an invitation, the progress of all racers, or the prize to claim. No window contains such a
/// card yet.
/// </summary>
public abstract class FlightCard : Element
{
    readonly FlightManager race;
    readonly string title;
    readonly Text mTextTitle = Heading(), mTextRanking = Heading();
    readonly TextButton mButtonStart = Button(Green, "Start"), mButtonClaim = Button(Green, "Claim");
    readonly Button mButtonBox = PictureButton("ui/chest-gold", Large);
    readonly Picture mLoading = Loading();
    readonly Flow mNoJoinGroup, mHasJoinGroup = Row(), mGetPrizeGroup;

    protected FlightCard(FlightManager race, string title, string desc)
    {
        (this.race, this.title) = (race, title);
        Fill(Plate(Cream, Column(
            mTextTitle,
            mNoJoinGroup = Row(Paragraph(desc), mButtonStart, mLoading).Wide(),
            mHasJoinGroup,
            mGetPrizeGroup = Row(mTextRanking.Wide(), mButtonBox, mButtonClaim).Wide()).Wide()));
    }

    protected override void OnCreated()
    {
        mButtonStart.OnTap(() =>
        {
            (mButtonStart.Active, mLoading.Active) = (false, true);
            race.Join(_ => Refresh());
        });
        ButtonListener.Get(mHasJoinGroup, scaleOnPress: false).onClick = _ =>
        {
            PlayClick();
            PanelHelper.ShowPanel(race.Windows.Flight, window => window.SetOnClosed(Refresh));
        };
        mButtonClaim.OnTap(() =>
        {
            var coinsBefore = PlayerDataManager.Instance.inventory.gold.Value;
            MultiItemGetWindow.Open(race.ClaimPrize().ToItems(), coinsBefore, Refresh);
        });
    }

    protected override void OnShown()
    {
        race.RankingChanged += Refresh;
        race.LoadRankList();
        Refresh();
    }

    protected override void OnHidden() => race.RankingChanged -= Refresh;

    void Refresh()
    {
        IsVisible = race.IsValid;
        mTextTitle.Localise(race.State is FlightState.Flying or FlightState.Won ? title : "Finished");
        (mNoJoinGroup.Active, mGetPrizeGroup.Active) = (!race.HasGroup, race.CanClaimPrize);
        mHasJoinGroup.Active = race.HasGroup && !race.CanClaimPrize;
        (mButtonStart.Active, mLoading.Active) = (true, false);
        if (race.CanClaimPrize) ShowPrize(race.OwnPlace!.Value);
        ShowRacers();
    }

    void ShowPrize(int place)
    {
        mTextRanking.Localise(place switch { 0 => "FinishFirstDesc", 1 => "FinishSecondDesc", _ => "FinishThirdDesc" });
        mButtonBox.Image = race.GetPlacePrize(place)!.Chest;
    }

    /// <summary>
    /// Shows the racers from last to first, with the finish line between those still on their way and those who have finished.
    /// </summary>
    void ShowRacers()
    {
        var racers = race.Ranking.Reverse().ToLookup(racer => racer.Score == race.Target);
        mHasJoinGroup.Clear();
        var finish = new Picture("sky-race/finish") { Width = 20, Height = 100 };
        mHasJoinGroup.Add([.. racers[false].Select(RacerOf), finish, .. racers[true].Select(RacerOf)]);
    }

    Flow RacerOf(Ranked racer)
    {
        var portrait = Portrait();
        portrait.Show(racer.Player.PortraitId, racer.HasGoldFrame);
        var place = Badge(racer.IsMe ? Green : Gold).At(TopLeft);
        place.Caption.Show(racer.Place + 1);
        return Column(portrait.With(place), Text(size: Small).Show($"{racer.Score}/{race.Target}")).Gap(Small);
    }
}
