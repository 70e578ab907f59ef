namespace Cubegrove.Game.Teams;

/// <summary>Chest above the progress bar. Its place shows how many points the team needs for it.</summary>
public sealed class TeamTreasureBoxElement : Node
{
    readonly string closed, open;
    readonly Picture mRays = new("ui/rays") { Width = 180 }, mHasGet = Picture("ui/check", Normal);
    readonly Button mButtonBox;
    readonly TextButton mButtonOpen = Button(Green, "Open", size: Small);
    readonly Badge mTextRequireNum = Badge(Gold);

    /// <summary>Raised when the player opens the chest.</summary>
    public event Action? Opened;
    /// <summary>Raised when the player taps the chest to see what it contains.</summary>
    public event Action? Tapped;

    /// <param name="closed">Picture of the closed chest.</param>
    /// <param name="open">Picture of the open chest.</param>
    public TeamTreasureBoxElement(string closed, string open)
    {
        (this.closed, this.open, Width, Height, mButtonOpen.Width) = (closed, open, 140, 150, 136);
        Add(
            mRays.At(Top, over: 34),
            (mButtonBox = PictureButton(closed, Huge)).In(Top).With(mTextRequireNum.At(Bottom, over: 20), mHasGet.At(BottomRight, over: 8)),
            mButtonOpen.In(Bottom));
    }

    /// <summary>True if the team has collected enough for the chest.</summary>
    public bool IsReached { get; private set; }

    protected override void OnCreated()
    {
        mRays.Attach(new LightSelfRotate());
        mButtonBox.Clicked += () => Tapped?.Invoke();
        mButtonOpen.Clicked += () => Opened?.Invoke();
    }

    /// <param name="needed">Number of points that the team needs.</param>
    /// <param name="place">Position on the bar, from 0 to 1.</param>
    /// <param name="canOpen">False for members who joined late or have collected nothing. Their button is grey, and only says why.</param>
    public void Show(int needed, float place, bool isReached, bool isOpen, bool canOpen)
    {
        IsReached = isReached;
        Anchor = new(place, 0);
        mButtonBox.Image = isOpen ? open : closed;
        var isWaiting = isReached && !isOpen;
        (mRays.Active, mButtonOpen.Active, mTextRequireNum.Active, mHasGet.Active) = (isWaiting && canOpen, isWaiting, !isReached, isOpen);
        mButtonOpen.Paint = canOpen ? Green : Grey;
        mTextRequireNum.Caption.Show(needed);
    }
}
