namespace Cubegrove.Game.Events;

/// <summary>Panel that invites the player to win levels in a row, which brings crowns. Not used by any screen yet.</summary>
public sealed class PushLvEntryPopup : Node
{
    readonly Button mButtonPlay = Button(Green, "Play"), mButtonClose = new("ui/close");
    readonly Text mTextDesc = Paragraph("StreakPushLvText", Large);
    Action? onPlay;

    public PushLvEntryPopup()
    {
        Wide = true;
        Add(
            Well(Column(new Picture("ui/crown-3") { Width = 160 }, mTextDesc, Buttons(mButtonPlay)).Wide()),
            mButtonClose.At(TopRight, over: 14));
    }

    public void SetPlayAction(Action call) => onPlay = call;

    protected override void OnCreated()
    {
        mButtonPlay.Clicked += () => Leave(onPlay);
        mButtonClose.Clicked += () => Leave(null);
    }

    void Leave(Action? then)
    {
        PlayClick();
        Active = false;
        then?.Invoke();
    }
}
