using Cubegrove.Game.Services;
namespace Cubegrove.Game.Map;

/// <summary>Replaces the player's portrait by the picture of the social account with which the player is logged in.</summary>
public sealed class AinIconWidget(Action showUsual) : Behaviour
{
    /// <summary>Time after which the picture is downloaded again, as the player may have changed it.</summary>
    static readonly TimeSpan untilNextLook = TimeSpan.FromMinutes(1);

    readonly WebPicture picture = new();
    DateTime refreshed;

    protected override void OnCreated() => Node.Attach(picture);

    protected override void OnShown() => Every(1, Check);

    void Check()
    {
        if (!NativeSdkBridge.HasLoginFacebook())
        {
            if (refreshed != default) showUsual();
            refreshed = default;
        }
        else if (Clock.Now - refreshed > untilNextLook)
        {
            refreshed = Clock.Now;
            RefreshPicture();
        }
    }

    /// <summary>The host program returns the account as "id|name".</summary>
    void RefreshPicture()
    {
        if (NativeSdkBridge.GetSelfFacebookInfo().Split('|', StringSplitOptions.RemoveEmptyEntries) is [var id, ..]) picture.Show(id);
    }
}
