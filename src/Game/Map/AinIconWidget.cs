using Cubegrove.Game.Services;
namespace Cubegrove.Game.Map;

/// <summary>Replaces the player's portrait with the picture of the social account to which the player is logged in.</summary>
/// <param name="showPortrait">Shows the player's own portrait again. Called after a logout.</param>
public sealed class AinIconWidget(Action showPortrait) : Behaviour
{
    /// <summary>Time until the next check: the player may have changed the account, or the last download may have failed.</summary>
    static readonly TimeSpan RefreshInterval = TimeSpan.FromMinutes(1);

    readonly WebPicture picture = new();
    DateTime refreshedAt;

    protected override void OnCreated() => Node.Attach(picture);

    protected override void OnShown() => Every(1, Check);

    void Check()
    {
        if (!NativeSdkBridge.HasLoginFacebook())
        {
            if (refreshedAt != default) showPortrait();
            refreshedAt = default;
        }
        else if (Clock.Now - refreshedAt > RefreshInterval)
        {
            refreshedAt = Clock.Now;
            RefreshPicture();
        }
    }

    /// <summary>Shows the picture, which is downloaded only once. The device describes the account as "id|name".</summary>
    void RefreshPicture()
    {
        if (NativeSdkBridge.GetSelfFacebookInfo().Split('|', StringSplitOptions.RemoveEmptyEntries) is [var id, ..]) picture.Show(id);
    }
}
