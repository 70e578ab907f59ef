namespace Cubegrove.Game.App;

sealed class AppSamples : Samples
{
    public AppSamples()
    {
        Scene("Boot", _ => GameStart.Begin());
        foreach (var scene in (SceneId[])[SceneId.level_Main, SceneId.level_GamePlay]) Scene($"{scene}", level => GameStart.BeginIn(scene, level));

        Window<PartsSheet>(window => window.Dress(Form.Page));
        Window<SimpleInfoTipWindow>(window => window.ShowTip(Text("HasChangeName")));
        Window<InfoTipWindow>(window => window.Setup(InfoTipButtonMode.one_button, null, null, "", Text("NoInternetPop"), "Confirm", "Cancel"));
        Window<InfoTipWindow>(window => window.Setup(InfoTipButtonMode.two_button, null, null, "Exit", Text("exitText"), "Confirm", "Cancel"), look: "question");
        Window<InfoTipWindow>(window => window.Setup(InfoTipButtonMode.one_button, null, null, "", Text("NotSavedNoAccess"), "Confirm", "Cancel"), look: "not-saved");
        Window<ExitConfirmWindow>();
        Window<YesNoDialog>(window => window.SetOnYes(Text("rateText2"), () => { }));
        Window<RatingWindow>();
        Window<RatingWindow>(window => window.ChooseVariant(withStars: true), look: "stars");
        Window<VersionUpdateWindow>();
        Window<PrivacyWindow>();
        Window<LoadingWindow>();
        Window<CurtainCoverWindow>();
    }

    static string Text(string key) => LocalizationManager.Instance.GetText(key)!.text;
}
