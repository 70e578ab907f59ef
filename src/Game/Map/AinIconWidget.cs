using Cubegrove.Game.Services;
namespace Cubegrove.Game.Map;

/// <summary>Whoever is logged in with a social account is seen with the picture from there, if the program knows where such pictures are.</summary>
public sealed class AinIconWidget(Action showUsual) : Behaviour
{
    /// <summary>The picture may have changed at its source: it is asked for again after so long.</summary>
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

    /// <summary>The host says: id|name.</summary>
    void RefreshPicture()
    {
        if (NativeSdkBridge.GetSelfFacebookInfo().Split('|', StringSplitOptions.RemoveEmptyEntries) is [var id, ..]) picture.Show(id);
    }
}
