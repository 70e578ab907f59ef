namespace Cubegrove.Game.Editor;

/// <summary>A tool of developers and designers: its symbol says what it does, its name too. A tick shows that it is on.</summary>
public sealed class ToolButton : Button
{
    readonly Picture sign;

    public readonly Text Caption = Text(size: Small).Wide();

    /// <param name="flat">The name stands beside the symbol: where room is dear.</param>
    public ToolButton(string icon, string name, Action act, bool flat = false) : base(flat ? "ui/badge-cream" : "ui/plate-cream")
    {
        Wide = true;
        Caption.Lines = flat ? 1 : 2;
        sign = flat ? Picture("ui/check", Small).At(TopLeft, over: 4) : Picture("ui/check").At(TopRight, over: 4);
        Add((flat ? Row(Picture(icon, Small), Caption.Show(name)) : Column(Picture(icon, Normal), Caption.Show(name))).Gap(Small).Wide(), sign);
        sign.Active = false;
        this.OnTap(act);
    }

    public bool IsOn { set => sign.Active = value; }
}
