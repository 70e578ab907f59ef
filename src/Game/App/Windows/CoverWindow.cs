namespace Cubegrove.Game.App;

/// <summary>Hides the stage while something large changes behind it: one of our friends waits with the player.</summary>
public abstract class CoverWindow : WindowBase
{
    protected const float WayOut = .5f;

    static readonly string[] Friends = ["portrait/0", "portrait/1", "portrait/2", "portrait/3", "portrait/4", "portrait/5", "portrait/6", "portrait/7", "portrait/8"];

    readonly Picture mLoading_2 = new Backdrop("scene/hills") { TakesTaps = true }, mImage = new(Friends[0]) { Width = 200 };
    readonly Text mTextLoading = Label(Violet, size: Large);

    protected CoverWindow()
    {
        FixedOrder = OverAll;
        mAc_ESC = static () => { };
        FillStage(mLoading_2, Column(mImage, mTextLoading));
    }

    protected override void PopIn() => Run(ShowCover());

    IEnumerator<Wait> ShowCover()
    {
        (mLoading_2.Alpha, mImage.Scale) = (0, default);
        mTextLoading.Show("");
        mLoading_2.FadeTo(1, .5f);
        yield return Wait.Frame;
        mTextLoading.Say("Loading");
        ShowRandomImage();
    }

    void ShowRandomImage()
    {
        mImage.Image = Friends[Dice.Looks.Below(Friends.Length)];
        mImage.ScaleTo(.9f, .2f).Ease(Ease.OutBack);
    }

    /// <summary>What is behind it can be seen again, little by little.</summary>
    protected void Lift()
    {
        mTextLoading.Show("");
        mImage.ScaleTo(0, WayOut).Ease(Ease.InBack);
        mLoading_2.FadeTo(0, WayOut);
    }
}
