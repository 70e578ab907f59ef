namespace Cubegrove.Game.App;

partial class LoadScene
{
    readonly Text mTextLoading;
    readonly Bar mProgressFG;

    public LoadScene() => Fill(
        new Splash(),
        Column(
            Row(mTextLoading = Label(Violet, size: Large)),
            mProgressFG = new Bar { Width = 480 }).At(Bottom, over: -120));
}
