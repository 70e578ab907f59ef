namespace Cubegrove.Game.Teams;

/// <summary>The player's own team: what its members say to each other, and lives that they ask for and give.</summary>
public sealed partial class TeamMessage : Element
{
    public TeamMessage(string name, int icon, params ReadOnlySpan<Node> rows) : this()
    {
        Tall = true;
        mTextTeamName.Show(name);
        mTeamIcon.Show(icon);
        mButton_RequestLive_Interval.Active = false;
        mContent.Add(rows);
    }

    /// <summary>The newest rows come in one after the other, from their speaker's side.</summary>
    protected override void OnShown()
    {
        RunningGame.Current.Screen.Layout();
        mScrollRect.Offset = mScrollRect.Furthest;
        var delay = 0f;
        foreach (var row in mContent.Children) GameUtils.SlideIn(row, new(row is TeamMessage_Chat { IsOwn: true } ? 300 : -300, 0), delay += .05f);
    }
}
