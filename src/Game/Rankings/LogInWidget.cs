using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Rankings;

/// <summary>Shown instead of a ranking: the player's progress, and buttons to log in.</summary>
public class LogInWidget : Element
{
    readonly Portrait mPortrait = Portrait();
    readonly TextButton mButtonFacebookLogIn = Button(Green, "Connect", "ui/player", Large);
    readonly TextButton mButtonIOSLogIn = Button(Violet, "LogIn_IOS", "ui/player", Large);

    /// <param name="reached">The player's progress, shown beside the portrait.</param>
    /// <param name="invitation">Texts that tell the player why to log in.</param>
    public LogInWidget(Node reached, params ReadOnlySpan<Node> invitation) => Fill(Column([
        Plate(Gold, mPortrait, Text("Me").Left(), reached),
        .. invitation,
        Buttons(mButtonFacebookLogIn, mButtonIOSLogIn)]).Gap(Large).Wide());

    protected override void OnCreated()
    {
        mButtonFacebookLogIn.OnTap(static () =>
        {
            if (!NativeSdkBridge.HasLoginFacebook()) NativeSdkBridge.FacebookLogin();
        });
        mButtonIOSLogIn.OnTap(static () =>
        {
            if (!NativeSdkBridge.IsAppleLoggedIn()) NativeSdkBridge.StartAppleLogin();
        });
    }

    protected override void OnShown()
    {
        mPortrait.Show(UserPortraitManager.Instance.PortraitId);
        mButtonIOSLogIn.Active = GameUtils.IsIosPlatform() && NativeSdkBridge.IsAppleLoginAvailable();
    }
}
