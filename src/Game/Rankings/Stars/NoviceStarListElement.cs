using Cubegrove.Game.Events;
namespace Cubegrove.Game.Rankings;

/// <summary>A player of that row.</summary>
public sealed class NoviceStarListElement : Node
{
    readonly Picture mImageBG = new("ui/plate-cream") { Width = 164 }, mMedal;
    readonly Text mTextRanking_1 = Label(Violet), mTextName_1 = Text(size: Small), mTextStarNum_1 = Label(Violet);
    readonly Portrait mIcon = Portrait(Large);
    readonly WebPicture picture = new();

    public NoviceStarListElement()
    {
        mMedal = Picture("ui/place", Normal, mTextRanking_1);
        mIcon.Attach(picture);
        Add(mImageBG.With(Column(mIcon.With(mMedal.At(TopLeft, over: 20)), mTextName_1, Row(Picture("ui/star", Small), mTextStarNum_1).Gap(Small)).Gap(Small).Wide()));
    }

    public void Show(Ranked player)
    {
        mImageBG.Image = player.IsMe ? "ui/plate-gold" : "ui/plate-cream";
        mMedal.Image = player.Place < 3 ? $"ui/medal-{player.Place + 1}" : "ui/place";
        mTextRanking_1.Show(player.Place + 1);
        mIcon.Show(player.Player.PortraitId);
        picture.Show(player.PictureId);
        mTextName_1.Show(player.Player.Name);
        mTextStarNum_1.Show(player.Score);
    }
}
