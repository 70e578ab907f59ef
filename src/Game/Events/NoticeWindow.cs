namespace Cubegrove.Game.Events;

/// <summary>Base of windows that say what an event will be about, and when. They invite; who wants to play waits for its first day.</summary>
public abstract class NoticeWindow : WindowBase
{
    /// <param name="picture">Stands in a showcase.</param>
    /// <param name="dates">As they are read everywhere: "9.8~9.17".</param>
    protected NoticeWindow(string title, string description, string picture, string dates = "") : this(title, description, Showcase(Blue, picture), dates) { }

    /// <param name="postcard">A picture with a frame of its own.</param>
    protected NoticeWindow(string title, string description, Node postcard, string dates = "") : base(title)
    {
        var mTextTime = Pill("ui/clock");
        var mButtonContinue = Button(Green, "Continue", size: Large);
        mTextTime.Caption.Show(dates);
        mTextTime.Active = dates != "";
        mButtonContinue.Clicked += OnClose;
        Fill(
            postcard,
            mTextTime,
            Paragraph(description, Large),
            Buttons(mButtonContinue));
    }
}
