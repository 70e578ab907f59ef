using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Rankings;

/// <summary>Stands where a ranking would be: how far the player is, and a way to log in and see the others.</summary>
public class LogInWidget : Element
{
    readonly Portrait mPortrait = Portrait();
    readonly TextButton mButtonFacebookLogIn = Button(Green, "Connect", "ui/player", Large), mButtonIOSLogIn = Button(Violet, "LogIn_IOS", "ui/player", Large);

    /// <param name="reached">Beside the player's portrait.</param>
    /// <param name="invitation">Why he should connect.</param>
    public LogInWidget(Node reached, params ReadOnlySpan<Node> invitation) => Fill(Column(
        [Plate(Gold, mPortrait, Text("Me").Left(), reached), .. invitation, Buttons(mButtonFacebookLogIn, mButtonIOSLogIn)]).Gap(Large).Wide());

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
