namespace Cubegrove.Game.Rankings;

/// <summary>Shows one player in a <see cref="NoviceStarListWidget"/>, which lists players side by side.</summary>
public sealed class NoviceStarListElement : Node
{
    readonly Picture mImageBG = new("ui/plate-cream") { Width = 164 };
    readonly Medal mMedal = new();
    readonly Text mTextName_1 = Text(size: Small), mTextStarNum_1 = Label(Violet);
    readonly Portrait mIcon = Portrait(Large);
    readonly WebPicture picture = new();

    public NoviceStarListElement()
    {
        mIcon.Attach(picture);
        Add(mImageBG.With(Column(
            mIcon.With(mMedal.At(TopLeft, over: 20)),
            mTextName_1,
            Row(Picture("ui/star", Small), mTextStarNum_1).Gap(Small)).Gap(Small).Wide()));
    }

    public void Show(Ranked player)
    {
        mImageBG.Image = player.IsMe ? "ui/plate-gold" : "ui/plate-cream";
        mMedal.Show(player.Place);
        mIcon.Show(player.Player.PortraitId);
        picture.Show(player.PictureId);
        mTextName_1.Show(player.Player.Name);
        mTextStarNum_1.Show(player.Score);
    }
}
