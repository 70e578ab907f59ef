using Cubegrove.Game.Player;
namespace Cubegrove.Game.Rankings;

/// <summary>Row of a player in the ranking, with the team and the current level.</summary>
public class MainGroup_Ranking_Level_Element : RankingRow
{
    protected readonly PlayerName mTextName = new PlayerName().Left();
    readonly Text mText_TeamName = Heading(size: Small).Left();
    readonly Text mTextLevelNum = Label(Green), mTextClearanceCrownNum = Label(Violet, size: Small);
    protected readonly Portrait mPortrait = new(Normal) { IgnoresTaps = true };  // the row handles taps
    readonly Node mCrown;

    public MainGroup_Ranking_Level_Element() => FillPlate(
        mPortrait,
        Column(mTextName, mText_TeamName).Gap(Small).Wide(),
        mCrown = new Picture("ui/crown-1") { Width = 54 }.With(mTextClearanceCrownNum.At(Bottom, over: 6)),
        new Picture("ui/badge-green").With(mTextLevelNum));

    public virtual void Show(RankingEntry entry)
    {
        var (player, isGolden) = (entry.Player.Data, entry.Player.Data.HasGoldFrame());
        ShowPlace(entry.Place, entry.PlaceText, entry.Player.IsMe);
        mPortrait.Show(player.PortraitId, isGolden);
        mTextName.Show(player.Name, isGolden);
        mText_TeamName.Active = entry.Player.TeamName != "";
        mText_TeamName.Show(entry.Player.TeamName);
        mTextLevelNum.Localise("Level", ProgressManager.NumberOf(player.CurLevel));
        mCrown.Active = entry.Rounds > 0;
        mTextClearanceCrownNum.Show(entry.Rounds);
        SetTeam(mPortrait, entry.Player.TeamId);
    }
}
