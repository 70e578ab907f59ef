namespace Cubegrove.Game.Teams;

/// <summary>One of the chests, over the point of the bar at which it opens.</summary>
public sealed class TeamTreasureBoxElement : Node
{
    readonly string closed, open;
    readonly Picture mRays = new("ui/rays") { Width = 180 }, mHasGet = Picture("ui/check", Normal);
    readonly Button mButtonBox;
    readonly TextButton mButtonOpen = Button(Green, "Open", size: Small);
    readonly Badge mTextRequireNum = Badge(Gold);

    /// <summary>The player takes what is in it.</summary>
    public event Action? Opened;
    /// <summary>The player wants to know what is in it.</summary>
    public event Action? Asked;

    /// <summary>With the pictures of the chest.</summary>
    public TeamTreasureBoxElement(string closed, string open)
    {
        (this.closed, this.open, Width, Height, mButtonOpen.Width) = (closed, open, 140, 150, 136);
        Add(
            mRays.At(Top, over: 34),
            (mButtonBox = PictureButton(closed, Huge)).In(Top).With(mTextRequireNum.At(Bottom, over: 20), mHasGet.At(BottomRight, over: 8)),
            mButtonOpen.In(Bottom));
    }

    /// <summary>It can be opened, or was already.</summary>
    public bool IsReached { get; private set; }

    protected override void OnCreated()
    {
        mRays.Attach(new LightSelfRotate());
        mButtonBox.Clicked += () => Asked?.Invoke();
        mButtonOpen.Clicked += () => Opened?.Invoke();
    }

    /// <param name="needed">So much the team has to collect.</param>
    /// <param name="place">On the bar, from 0 to 1.</param>
    public void Show(int needed, float place, bool isReached, bool isOpen)
    {
        IsReached = isReached;
        Anchor = new(place, 0);
        mButtonBox.Image = isOpen ? open : closed;
        (mRays.Active, mButtonOpen.Active, mTextRequireNum.Active, mHasGet.Active) = (isReached && !isOpen, isReached && !isOpen, !isReached, isOpen);
        mTextRequireNum.Caption.Show(needed);
    }
}
