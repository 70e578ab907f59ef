namespace Cubegrove.Game.Events;

/// <summary>A step of the way up: a bud that opens when the player has come by, and perhaps a leaf with a chest.</summary>
public sealed class WinningStreakLvPoint : Node
{
    public const float Tallness = 132;
    /// <summary>So many steps go round the stalk once.</summary>
    public const int PerTurn = 4;

    static readonly string[] Chests = ["", "ui/chest-wood", "ui/chest-bronze", "ui/chest-silver", "ui/chest-gold"];

    readonly int number;
    readonly Picture bud = new("streak/bud") { Width = 88 };
    readonly Text mTextNum = Label(Green, size: Large);
    readonly Button? mButtonBox;
    readonly Picture mSign_HasGetPrize = Picture("ui/check").At(BottomRight, over: 4);

    /// <param name="chest">0 for none.</param>
    public WinningStreakLvPoint(int number, int chest, bool isLast)
    {
        (this.number, Wide, Height) = (number, true, isLast ? 3 * Tallness : Tallness);
        if (chest > 0)
        {
            mButtonBox = PictureButton(Chests[chest], isLast ? Huge : Large).With(mSign_HasGetPrize);
            if (isLast) Add(new Picture("streak/cloud") { Width = 560 }.At(Top, over: -30), mButtonBox.At(Top, over: -60));
            else AddLeaf(isLeft: number / 5 % 2 == 1);
        }
        if (!isLast) Add(bud.With(mTextNum.Show(number)));
    }

    void AddLeaf(bool isLeft)
    {
        var leaf = new Picture("streak/leaf") { Width = 300, Floats = true, Position = new(isLeft ? -156 : 156, 0), Scale = new(isLeft ? -1 : 1, 1) };
        (mButtonBox!.Floats, mButtonBox.Position) = (true, new(isLeft ? -180 : 180, 16));
        Add(leaf, mButtonBox);
    }

    protected override void OnCreated() => mButtonBox?.Attach(new Floating(far: 4));

    /// <summary>Opens if the player has come so far.</summary>
    public void Pass(int progress, int claimed)
    {
        bud.Image = number > progress ? "streak/bud" : mButtonBox != null ? "streak/flower-prize" : "streak/flower";
        mTextNum.Style = Styles.Label(number > progress ? Green : Gold, Large);
        mSign_HasGetPrize.Active = number <= claimed;
        if (mButtonBox != null) mButtonBox.Alpha = number <= claimed ? .8f : 1;
    }
}
