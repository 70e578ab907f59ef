namespace Cubegrove.Game.Editor;

/// <summary>A tool of developers and designers: its symbol says what it does, its name too. A tick shows that it is on.</summary>
public sealed class ToolButton : Button
{
    readonly Picture sign = Picture("ui/check").At(TopRight, over: 4);

    public readonly Text Caption = Text(size: Small).Wide();

    public ToolButton(string icon, string name, Action act) : base("ui/plate-cream")
    {
        Wide = true;
        Caption.Lines = 2;
        Add(Column(Picture(icon, Normal), Caption.Show(name)).Gap(Small).Wide(), sign);
        sign.Active = false;
        Clicked += () =>
        {
            PlayClick();
            act();
        };
    }

    public bool IsOn { set => sign.Active = value; }
}
