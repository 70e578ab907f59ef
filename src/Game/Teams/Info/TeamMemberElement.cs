using Cubegrove.Game.Player;
using Cubegrove.Game.Rankings;
namespace Cubegrove.Game.Teams;

/// <summary>Row of a member with the reached level and the number of lives given this week.</summary>
public sealed class TeamMemberElement : Element
{
    readonly Picture mBG, mSign_Leader = new Picture("ui/pill").With(Label(Violet, "Leader", Small));
    readonly Medal mMedal = new();
    readonly PlayerName mTextName = new PlayerName().Left();
    readonly Text mTextHelpNum = Text(size: Small).Left(), mTextLevelNum = Label(Green);
    readonly Portrait mPortrait = Portrait();

    Action onTapped = static () => { };

    public TeamMemberElement() => Fill(mBG = Plate(Cream,
        mMedal, mPortrait,
        Column(mTextName, Row(Text("Helps", Small), mTextHelpNum).Left()).Gap(Small).Wide(),
        mSign_Leader,
        new Picture("ui/badge-green").With(mTextLevelNum)));

    protected override void OnCreated()
    {
        ButtonListener.Get(mBG, scaleOnPress: false).onClick = _ => onTapped();
        mPortrait.Clicked += () => onTapped();               // a portrait is a button, so its taps don't reach the row
    }

    /// <param name="onTapped">Called with the portrait when the row is tapped. Null if the player can't manage this member.</param>
    public void Bind(Ranked member, bool isLeader, Action<Node>? onTapped)
    {
        this.onTapped = () => onTapped?.Invoke(mPortrait);
        mBG.Image = member.IsMe ? "ui/plate-gold" : "ui/plate-cream";
        mMedal.Show(member.Place);
        mPortrait.Show(member.Player.PortraitId, member.HasGoldFrame);
        mTextName.Show(member.Player.Name, member.HasGoldFrame);
        mSign_Leader.Active = isLeader;
        mTextHelpNum.Show(member.Score);
        mTextLevelNum.Localise("Level", ProgressManager.NumberOf(member.Player.CurLevel));
    }
}
