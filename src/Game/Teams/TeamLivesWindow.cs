using Cubegrove.Game.Map;
namespace Cubegrove.Game.Teams;

/// <summary>Lives that members of the player's team have sent.</summary>
[Draft]
public sealed partial class TeamLivesWindow : WindowBase
{
    protected override void OnCreated() => mButtonRequest.Clicked += () =>
    {
        PlayClick();
        Close(static () => MainGroupWindow.Instance?.ShowTeamTab());
    };

    protected override void OnShown() => Show([]);

    public void Show(IReadOnlyList<string> senders)
    {
        mTextTotalFreeLivesNum.Show(senders.Count);
        mTextNoLives.Active = senders.Count == 0;
        mWarpContent.onInitializeItem = (row, place) => row.Show(senders[place]);
        mWarpContent.RefreshList(senders.Count);
    }
}

/// <summary>One of them.</summary>
public sealed class TeamLivesElement : Element
{
    readonly Text mTextName = Heading(size: Normal).Left(), mTextDesc = Text("SentYouALive", Small).Left();
    readonly TextButton mButtonAdd = Button(Green, "Add");

    public TeamLivesElement() => Fill(Plate(Cream, Picture("ui/heart", Normal), Column(mTextName, mTextDesc).Gap(Small).Wide(), mButtonAdd));

    public void Show(string sender) => mTextName.Show(sender);
}
