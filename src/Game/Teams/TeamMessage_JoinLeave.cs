namespace Cubegrove.Game.Teams;

/// <summary>Somebody has come or gone.</summary>
public sealed class TeamMessage_JoinLeave : Element
{
    readonly Text mTextDesc = Label(Violet, size: Small);

    public TeamMessage_JoinLeave(string name, string what) => Fill(new Picture("ui/pill").With(mTextDesc.Say(what, name)));
}
