namespace Cubegrove.Game.Teams;

/// <summary>Lets the player choose the emblem of a team.</summary>
public sealed partial class TeamIconSelectWindow : WindowBase
{
    static TeamIconManager Icons => TeamIconManager.Instance;

    protected override void OnCreated() =>
        mWarpContent.onInitializeItem = (cell, icon) => cell.Setup(icon, icon == Icons.SelectedIconId, Choose);

    protected override void OnShown()
    {
        mWarpContent.RefreshList(TeamIcon.Count);
        RunningGame.Current.Screen.Layout();                 // the height of a row is known only after the layout
        mWarpContent.ScrollTo(Icons.SelectedIconId);
    }

    void Choose(int icon)
    {
        Icons.SelectedIconId = icon;
        mWarpContent.RefreshList(TeamIcon.Count);
        OnClose();
    }
}

/// <summary>Emblem that can be chosen.</summary>
public sealed class TeamIconSelectElement : Element
{
    readonly Button mButtonSelect = new("ui/plate-cream") { Wide = true, Height = 130 };
    readonly TeamIcon mIcon = new(Large);
    readonly Picture mSign_Select = Picture("ui/check").At(TopRight, over: 0);

    Action onChosen = static () => { };

    public TeamIconSelectElement() => Fill(mButtonSelect.With(mIcon, mSign_Select));

    protected override void OnCreated() => mButtonSelect.Clicked += () => onChosen();

    public void Setup(int icon, bool isSelected, Action<int> onChosen)
    {
        this.onChosen = () => onChosen(icon);
        mIcon.Show(icon);
        (mButtonSelect.Image, mSign_Select.Active) = (isSelected ? "ui/plate-gold" : "ui/plate-cream", isSelected);
    }
}
