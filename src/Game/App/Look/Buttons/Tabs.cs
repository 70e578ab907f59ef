namespace Cubegrove.Game.App.Look;

/// <summary>Tabs that switch between pages in the same place.</summary>
public sealed class Tabs : Grid
{
    /// <summary>Raised with the index of the new tab when the player has chosen another one.</summary>
    public event Action<int>? Chosen;

    public Tabs(params ReadOnlySpan<string> says) : base(says.Length)
    {
        (Gap, Wide) = (6, true);
        foreach (var say in says)
        {
            var (index, tab) = (Children.Length, new Button("ui/plate-cream").With(Text(say)));
            tab.Clicked += () => Choose(index);
            Add(tab);
        }
        Selected = 0;
    }

    public int Selected
    {
        get;
        set
        {
            field = value;
            for (var i = 0; i < Children.Length; i++) ((Button)Children[i]).Image = i == value ? "ui/plate-gold" : "ui/plate-cream";
        }
    }

    void Choose(int index)
    {
        PlayClick();
        if (index == Selected) return;
        Selected = index;
        Chosen?.Invoke(index);
    }
}
