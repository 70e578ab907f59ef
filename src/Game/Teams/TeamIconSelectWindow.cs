namespace Cubegrove.Game.Teams;

/// <summary>All pictures that a team can have.</summary>
[Draft]
public sealed partial class TeamIconSelectWindow : WindowBase
{
    public void Show(int selected)
    {
        mWarpContent.onInitializeItem = (cell, icon) => cell.Show(icon, icon == selected);
        mWarpContent.RefreshList(TeamIcon.Count);
    }
}

/// <summary>One of them.</summary>
public sealed class TeamIconSelectElement : Element
{
    readonly Button mButtonSelect = new("ui/plate-cream") { Wide = true, Height = 130 };
    readonly TeamIcon mIcon = new(Large);
    readonly Picture mSign_Select = Picture("ui/check").At(TopRight, over: 0);

    public TeamIconSelectElement() => Fill(mButtonSelect.With(mIcon, mSign_Select));

    public void Show(int icon, bool isSelected)
    {
        mIcon.Show(icon);
        (mButtonSelect.Image, mSign_Select.Active) = (isSelected ? "ui/plate-gold" : "ui/plate-cream", isSelected);
    }
}
