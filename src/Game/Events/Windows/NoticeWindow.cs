namespace Cubegrove.Game.Events;

/// <summary>Base of windows that announce an event and its dates before it begins.</summary>
public abstract class NoticeWindow : ReadingWindow
{
    /// <param name="picture">Name of a picture, which is shown in a frame.</param>
    protected NoticeWindow(string title, string description, string picture, string days = "")
        : this(title, description, Showcase(Blue, picture), days) { }

    /// <param name="postcard">Picture that has a frame of its own.</param>
    /// <param name="more">Nodes below the description.</param>
    protected NoticeWindow(string title, string description, Node postcard, string days = "", params ReadOnlySpan<Node> more)
        : base(title, "Continue", [postcard, Calendar(days), Paragraph(description, Large), .. more]) { }

    static Pill Calendar(string days)
    {
        var pill = Pill("ui/clock");
        pill.Caption.Show(days);
        pill.Active = days != "";
        return pill;
    }
}
