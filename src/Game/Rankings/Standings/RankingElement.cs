namespace Cubegrove.Game.Rankings;

partial class RankingElement
{
    readonly Picture mBG, mToken;
    readonly Medal mMedal = new();
    readonly PlayerName mTextName = new PlayerName().Left();
    readonly Text mTextScore, mTextPrizeDesc = Label(Violet, size: Small);
    readonly Portrait mPortrait;
    readonly WebPicture picture = new();
    readonly Button mButtonBox;

    public RankingElement()
    {
        Fill(mBG = Plate(Cream,
            mMedal,
            mPortrait = Portrait(),
            Column(
                mTextName,
                Row(mToken = Picture("ui/star", Small), mTextScore = Text(size: Small).Left()).Gap(Small).Left()).Gap(Small).Wide(),
            (mButtonBox = PictureButton("ui/chest-gold")).With(mTextPrizeDesc.At(Bottom))));
        mPortrait.Attach(picture);
    }
}

/// <summary>Row of a player in a ranking. Shows a medal for the first three places, and a chest if the place has a prize.</summary>
public sealed partial class RankingElement : Element
{
    Action onBox = static () => { };

    protected override void OnCreated() => mButtonBox.Clicked += () => onBox();

    /// <param name="token">Picture of the items that are counted.</param>
    /// <param name="onPrize">Called with the chest and its prize when the chest is tapped.</param>
    public void Show(Ranked racer, string token, PlacePrize? prize, Action<Node, PlacePrize> onPrize)
    {
        mBG.Image = racer.IsMe ? "ui/plate-gold" : "ui/plate-cream";
        mMedal.Show(racer.Place);
        mPortrait.Show(racer.Player.PortraitId, racer.HasGoldFrame);
        picture.Show(racer.PictureId);
        mTextName.Show(racer.Player.Name, racer.HasGoldFrame);
        mToken.Image = token;
        mTextScore.Show(racer.Score);
        mButtonBox.Active = prize != null;
        if (prize == null) return;
        mButtonBox.Image = prize.Chest;
        mTextPrizeDesc.Show(prize.Count);
        onBox = () => onPrize(mButtonBox, prize);
    }
}
