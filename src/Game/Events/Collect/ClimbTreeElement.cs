using Cubegrove.Game.Rankings;
namespace Cubegrove.Game.Events;

/// <summary>One place of the ranking: a branch with a player and his prize. Even places are on the left, odd ones on the right.</summary>
public sealed class ClimbTreeElement : Node
{
    /// <summary>Horizontal distances from the trunk.</summary>
    const float BranchAt = 206, PortraitAt = 296, NameAt = 162, PrizeAt = 176;

    readonly Picture
        mBranch = new("collect/branch") { Width = 330 },
        mRays = new("ui/rays-day") { Width = 300, Floats = true },
        mToken = Picture("ui/star", Small);
    readonly SeatedCharacter mIcon = new("friend/cup", width: 96, head: .86f) { Height = 134 };
    readonly Medal mRanking = new() { Width = 80 };
    readonly Text mTextName_1 = Label(Violet), mTextNum_1 = Label(Violet);
    readonly Node mWords, mPrize, mGroup = new() { Wide = true, Tall = true };
    readonly Button mPrizeIcon_1 = PictureButton("ui/coin", Large);
    readonly Text mTextPrizeNum_1 = Label(Violet);
    Action onPrizeTapped = static () => { };

    public ClimbTreeElement()
    {
        (Wide, Height) = (true, 150);
        mTextName_1.Width = 170;
        Add(new Picture("collect/trunk") { Height = 151, Floats = true }, mGroup.With(
            mPrize = Column(new Picture("collect/cord") { Width = 46 }, mPrizeIcon_1.With(mTextPrizeNum_1.At(Bottom, over: 8))).Joined(),
            mBranch, mRays, mIcon,
            mWords = Column(mTextName_1, Row(mToken, mTextNum_1).Gap(Small)).Gap(Small),
            mRanking));
        mPrize.Floats = true;
    }

    protected override void OnCreated()
    {
        mPrizeIcon_1.Clicked += () => onPrizeTapped();
        mRays.Attach(new LightSelfRotate());
        mIcon.Attach(new Hopping());
    }

    /// <summary>Shows only the trunk, for a place without a player.</summary>
    public void ShowEmpty() => mGroup.Active = false;

    public void Show(Ranked player, string token, PlacePrize? prize, Action<Node, PlacePrize> onPrize)
    {
        mGroup.Active = true;
        var side = player.Place % 2 == 0 ? -1 : 1;
        (mBranch.Position, mBranch.Scale) = (new(side * BranchAt, -32), new(side, 1));
        (mIcon.Position, mRays.Position) = (new(side * PortraitAt, 32), new(side * PortraitAt, 42));
        (mWords.Position, mPrize.Position) = (new(side * NameAt, 32), new(side * PrizeAt, -86));

        mIcon.Show(player.Player.PortraitId, player.HasGoldFrame);
        mRays.Active = player.IsMe;
        mRanking.Show(player.Place);
        mTextName_1.Show(player.Player.Name);
        mTextName_1.Style = mTextNum_1.Style = Styles.Label(player.IsMe ? Gold : Violet, Normal);
        mToken.Image = token;
        mTextNum_1.Show(player.Score);
        mPrize.Active = prize != null;
        if (prize == null) return;
        mPrizeIcon_1.Image = prize.Chest;
        mTextPrizeNum_1.Show(prize.Count);
        onPrizeTapped = () => onPrize(mPrizeIcon_1, prize);
    }
}
