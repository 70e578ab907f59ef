namespace Cubegrove.Game.Editor;

/// <summary>Button in the windows of developers and designers, with an icon and a name. A tick shows that its function is on.</summary>
public sealed class ToolButton : Button
{
    readonly Picture tick;

    public readonly Text Caption = Text(size: Small).Wide();

    /// <param name="flat">True for a low button with the name beside the icon, where there is little room.</param>
    public ToolButton(string icon, string name, Action act, bool flat = false) : base(flat ? "ui/badge-cream" : "ui/plate-cream")
    {
        Wide = true;
        Caption.Lines = flat ? 1 : 2;
        tick = flat ? Picture("ui/check", Small).At(TopLeft, over: 4) : Picture("ui/check").At(TopRight, over: 4);
        var content = flat ? Row(Picture(icon, Small), Caption.Show(name)) : Column(Picture(icon, Normal), Caption.Show(name));
        Add(content.Gap(Small).Wide(), tick);
        tick.Active = false;
        this.OnTap(act);
    }

    public bool IsOn { set => tick.Active = value; }
}
