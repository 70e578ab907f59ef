using Cubegrove.Game.Player;
namespace Cubegrove.Game.Settings;

/// <summary>Lets the player choose a portrait, which is saved when the choice is confirmed.</summary>
public sealed partial class UserPortraitWindow : WindowBase
{
    const int Portraits = 9;

    static UserPortraitManager Player => UserPortraitManager.Instance;

    int selectedPortraitId;
    Action? onConfirmed;

    public void SetOnConfirmed(Action call) => onConfirmed = call;

    protected override void OnCreated()
    {
        foreach (var (entry, element) in Player.Entries.Zip(elements)) element.Clicked += () => OnSelect(entry.id);
        mButtonConfirm.OnTap(OnConfirm);
    }

    protected override void OnShown() => SelectPortrait(Player.PortraitId);

    void SelectPortrait(int id)
    {
        selectedPortraitId = id;
        foreach (var (entry, element) in Player.Entries.Zip(elements)) element.Show(entry, entry.id == id);
    }

    void OnSelect(int id)
    {
        PlayClick();
        SelectPortrait(id);
    }

    void OnConfirm()
    {
        Player.SetPortraitId(selectedPortraitId);
        Close(onConfirmed);
    }
}

public sealed partial class UserPortraitElement : Node
{
    public event Action? Clicked { add => mIcon.Clicked += value; remove => mIcon.Clicked -= value; }

    public void Show(PortraitEntry entry, bool selected)
    {
        mIcon.Show(entry.id, selected);
        mSelect.Active = selected;
    }
}
