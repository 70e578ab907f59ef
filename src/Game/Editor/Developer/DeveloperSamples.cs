namespace Cubegrove.Game.Editor;

sealed class DeveloperSamples : Samples
{
    public DeveloperSamples()
    {
        Window<DeveloperDebuggingWindow>();
        Window<TestUserWidget>();
        Window<OnlineParamWidget>(before: static () => Services.OnlineParamDebugManager.Instance.LoadDefaults());
        Window<OnlineParamDebugInfoWidget>();
        Window<DeveloperTimeScaleWindow>();
        Window<FPSWindow>();
        Window<EditorAssistWindow>();
        Window<EditorPauseWindow>();
        Window<EditorConvertWindow>();
    }
}
