using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Rankings;

/// <summary>In place of a ranking: how far the player is, and a way to see the others.</summary>
public sealed class RankingUnLogInWidget : Element
{
    readonly Text mTextLevelNum = Label(Green);
    readonly Portrait mPortrait = Portrait();
    readonly TextButton mButtonFacebookLogIn = Button(Green, "Connect", "ui/player", Large), mButtonIOSLogIn = Button(Violet, "LogIn_IOS", "ui/player", Large);

    public RankingUnLogInWidget() => Fill(Column(
        Plate(Gold, mPortrait, Text("Me").Left(), new Picture("ui/badge-green").With(mTextLevelNum)),
        Speech(Text("rankingText", Large)),
        Buttons(mButtonFacebookLogIn, mButtonIOSLogIn)).Gap(Large).Wide());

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
        mTextLevelNum.Say("Level", ProgressManager.Instance.currentLevelIndex + 1);
        mButtonIOSLogIn.Active = GameUtils.IsIosPlatform() && NativeSdkBridge.IsAppleLoginAvailable();
    }
}
