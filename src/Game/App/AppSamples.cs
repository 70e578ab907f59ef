namespace Cubegrove.Game.App;

sealed class AppSamples : Samples
{
    public AppSamples()
    {
        Scene("Boot", _ => GameStart.Begin());
        foreach (var scene in (SceneId[])[SceneId.level_Main, SceneId.level_GamePlay])
            Scene($"{scene}", level => GameStart.BeginIn(scene, level));

        Window<PartsSheet>(window => window.BuildAs(Form.Page));
        Window<SimpleInfoTipWindow>(window => window.ShowTip(Text("HasChangeName")));
        InfoTip("", InfoTipButtonMode.one_button, "", "NoInternetPop");
        InfoTip("question", InfoTipButtonMode.two_button, "Exit", "exitText");
        InfoTip("not-saved", InfoTipButtonMode.one_button, "", "NotSavedNoAccess");
        Window<ExitConfirmWindow>();
        Window<YesNoDialog>(window => window.SetOnYes(Text("rateText2"), () => { }));
        Window<RatingWindow>();
        Window<RatingWindow>(window => window.ChooseVariant(withStars: true), variant: "stars");
        Window<VersionUpdateWindow>();
        Window<PrivacyWindow>();
        Window<LoadingWindow>();
        Window<CurtainCoverWindow>();
    }

    void InfoTip(string variant, InfoTipButtonMode mode, string title, string text) =>
        Window<InfoTipWindow>(window => window.Setup(mode, null, null, title, Text(text), "Confirm", "Cancel"), variant);

    static string Text(string key) => LocalizationManager.Instance.GetText(key)!.text;
}
