using Cubegrove.Game.Player;
namespace Cubegrove.Game.Events;

/// <summary>Shows the keys won this weekend, and the chest that ten of them open.</summary>
public sealed partial class KeyActivityWindow : PrizeWindow
{
    const float SecondsUntilOpen = .5f, SecondsUntilPrize = .7f;

    static KeyActivityManager Hunt => KeyActivityManager.Instance;

    protected override void OnShown()
    {
        base.OnShown();
        chest.Image = "key-hunt/chest";                      // may still be open from last weekend
        chest.Get<FreeAnimation>()?.Destroy();
        if (CanClaim) chest.Attach(new FreeAnimation());
        mTextProgress.Show($"{Hunt.Progress}/{KeyActivityManager.NeededKeys}");
        mProgressFG.Fill = 0;
        mProgressFG.FillTo(Math.Min(1, Hunt.Progress / (float)KeyActivityManager.NeededKeys), .8f).Delay(.3f);
    }

    protected override RewardBundle ClaimPrize() => Hunt.ClaimPrize();

    /// <summary>Gives the prize at once. Then the chest opens, and the reward pop-up shows what was in it.</summary>
    protected override void OnClaim()
    {
        var coinsBefore = PlayerDataManager.Instance.inventory.gold.Value;
        var items = ClaimPrize().ToItems();
        IsBlocked = true;
        chest.KillTweens();
        chest.ShakeTurn(SecondsUntilOpen, 8);
        After(SecondsUntilOpen, () =>
        {
            chest.Image = "key-hunt/chest-open";
            chest.ShakeScale(.4f, .15f);
            mLight.Burst("chest-opens", on: chest);
            AudioManager.Instance.PlaySound("sound_openCard");
            ShakeManager.Instance.Shake();
        });
        After(SecondsUntilOpen + SecondsUntilPrize, () => LeaveWithItems(items, coinsBefore));
    }
}
