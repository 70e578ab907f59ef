using Cubegrove.Game.Player;
namespace Cubegrove.Game.Events;

/// <summary>The keys of this weekend, and the chest that ten of them open.</summary>
public sealed partial class KeyActivityWindow : PrizeWindow
{
    const float UntilBurst = .5f, UntilPrize = .7f;

    static KeyActivityManager Hunt => KeyActivityManager.Instance;

    protected override void OnShown()
    {
        base.OnShown();
        if (CanClaim && chest.Get<FreeAnimation>() == null) chest.Attach(new FreeAnimation());
        mTextProgress.Show($"{Hunt.Progress}/{KeyActivityManager.Keys}");
        mProgressFG.Fill = 0;
        mProgressFG.FillTo(Math.Min(1, Hunt.Progress / (float)KeyActivityManager.Keys), .8f).Delay(.3f);
    }

    protected override RewardBundle ClaimPrize() => Hunt.ClaimPrize();

    /// <summary>All of it is the player's at once. Then the chest shakes, and it bursts out.</summary>
    protected override void OnClaim()
    {
        var coinsBefore = PlayerDataManager.Instance.inventory.gold.Value;
        var items = ClaimPrize().ToItems();
        IsBlocked = true;
        chest.KillTweens();
        chest.ShakeTurn(UntilBurst, 8);
        After(UntilBurst, () =>
        {
            chest.Image = "key-hunt/chest-open";
            chest.ShakeScale(.4f, .15f);
            mLight.Burst("chest-opens", on: chest);
            AudioManager.Instance.PlaySound("sound_openCard");
            ShakeManager.Instance.Shake(ShakeKind.small, ShakeManager.Pause);
        });
        After(UntilBurst + UntilPrize, () => LeaveWithItems(items, coinsBefore));
    }
}
