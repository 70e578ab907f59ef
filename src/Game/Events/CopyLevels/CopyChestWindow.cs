using Cubegrove.Game.Rewards;
namespace Cubegrove.Game.Events;

/// <summary>Base of windows with a chest. The only way to close them is to open the chest by a tap.</summary>
public abstract class CopyChestWindow : WindowBase
{
    /// <summary>While the chest falls into the window, it can't be tapped.</summary>
    const float SecondsUntilTappable = .2f;

    readonly Text mText_1 = Label(Violet, "MotherDayCopyGetPrizeDesc", Large).Wide();
    private protected readonly Actor mEffectObj = new("treasure", width: 460, height: 330);
    private protected readonly Space mOverlay = Overlay();

    /// <param name="above">Shown over the chest.</param>
    /// <param name="below">Shown below the chest, in the same place as the hint to tap it.</param>
    private protected CopyChestWindow(CopyLevelManager manager, Node? above = null, Node? below = null)
    {
        Manager = manager;
        mText_1.Lines = 2;
        var texts = new Node { Wide = true, Height = 120 }.With(mText_1, below ?? new());
        FillFree(above ?? new(), new Node().With(mEffectObj, mOverlay), texts);
    }

    private protected CopyLevelManager Manager { get; }

    protected override void OnCreated()
    {
        mButtonClose.Active = false;
        mAc_ESC = static () => { };
        ButtonListener.Get(mEffectObj).onClick = _ =>
        {
            PlayClick();
            CanBeOpened = false;
            Open();
        };
    }

    protected override void OnShown()
    {
        CanBeOpened = false;
        mEffectObj.FallDown(mOverlay);
        After(SecondsUntilTappable, () => CanBeOpened = true);
    }

    bool CanBeOpened { set => (mEffectObj.IgnoresTaps, mText_1.IsVisible) = (!value, value); }

    /// <summary>Gives the prize and shows it in the reward pop-up. Called when the player taps the chest.</summary>
    private protected virtual void Open()
    {
        AudioManager.Instance.PlaySound("sound_create");
        LeaveWithPrize(Manager.ClaimPrize);
    }
}

public sealed class FatherDayCopyGetPrizeWindow() : CopyChestWindow(FatherDayCopyManager.Instance);

public sealed class SummerDayCopyGetPrizeWindow() : CopyChestWindow(SummerDayCopyManager.Instance);
