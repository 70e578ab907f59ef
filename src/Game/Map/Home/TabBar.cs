using System.Numerics;
namespace Cubegrove.Game.Map;

/// <summary>Bar at the bottom of the home screen with a tab for each page. The selected tab is wider than the others.</summary>
public sealed class TabBar : Picture
{
    /// <summary>Height that the pages leave free at the bottom for this bar.</summary>
    public const float ReservedHeight = 128;

    /// <summary>Widths of a normal tab and of the selected one, as parts of the bar's width.</summary>
    const float NormalWidth = 1 / 5.5f, SelectedWidth = 1.5f * NormalWidth;
    const int Count = 5;

    readonly TabButton[] mButtonList =
    [
        new("Shop", "ui/tab-shop"),
        new("Rank", "ui/tab-rank"),
        new("Home", "ui/tab-home"),
        new("Team", "ui/tab-team"),
        new("Chapter", "ui/tab-chapter"),
    ];
    readonly Picture[] mLineList = [new("ui/tab-line"), new("ui/tab-line"), new("ui/tab-line"), new("ui/tab-line")];
    readonly Picture mSelectBG = new("ui/tab-selected") { Floats = true };
    readonly Badge mPrompt = Badge(Red);

    public event Action<MainTab>? Chosen;

    public TabBar() : base("ui/tab-bar")
    {
        (Wide, Height, BlocksTaps) = (true, 112, true);      // a tap beside a tab must not open a level on the map behind the bar
        Add(mSelectBG);
        Add(mLineList);
        Add(mButtonList);
        mButtonList[MainTab.team - MainTab.shop].Add(mPrompt.At(TopRight, over: -14));
        for (var i = 0; i < Count; i++)
        {
            var tab = MainTab.shop + i;
            mButtonList[i].OnTap(() => Chosen?.Invoke(tab));
        }
    }

    /// <summary>Gives the bar round ends in wide windows, where the map is visible beside it.</summary>
    protected override Vector2 MeasureContent(Vector2 room)
    {
        Image = RunningGame.Current.Screen.HasSides ? "ui/tab-bar-round" : "ui/tab-bar";
        return base.MeasureContent(room);
    }

    /// <summary>Returns the distance between the left edge of the bar and the centre of a tab.</summary>
    public float CentreOf(int button, MainTab selected)
    {
        var chosen = selected - MainTab.shop;
        var centre = button < chosen ? NormalWidth * (button + .5f)
            : button == chosen ? NormalWidth * chosen + SelectedWidth / 2
            : SelectedWidth + NormalWidth * (button - .5f);
        return Box.Width * centre;
    }

    float LineAt(int line, MainTab selected)
    {
        var left = NormalWidth * (line + 1);
        return Box.Width * (line < selected - MainTab.shop ? left : left + SelectedWidth - NormalWidth);
    }

    float FromMiddle(float fromLeft) => fromLeft - Box.Width / 2;

    /// <summary>Shows a tab as selected, without an animation.</summary>
    public void Show(MainTab tab)
    {
        mSelectBG.Width = Box.Width * SelectedWidth;
        Each(tab, static (part, x) =>
        {
            part.KillTweens();
            part.Position.X = x;
        });
        Mark(tab);
    }

    public void SlideTo(MainTab tab, float seconds) => Each(tab, (part, x) => part.MoveXTo(x, seconds).Ease(Ease.OutSine));

    void Each(MainTab tab, Action<Node, float> place)
    {
        for (var i = 0; i < Count; i++)
        {
            mButtonList[i].Width = Box.Width * NormalWidth;
            place(mButtonList[i], FromMiddle(CentreOf(i, tab)));
        }
        for (var i = 0; i < mLineList.Length; i++) place(mLineList[i], FromMiddle(LineAt(i, tab)));
        place(mSelectBG, FromMiddle(CentreOf(tab - MainTab.shop, tab)));
    }

    /// <summary>Moves the highlight while the player drags the pages.</summary>
    /// <param name="pages">Distance of the pages from the position of the home page, as a number of pages.</param>
    public void Follow(float pages)
    {
        mSelectBG.KillTweens();
        mSelectBG.Position.X = -pages * NormalWidth * Box.Width;
    }

    /// <summary>Marks a tab as selected and lets its symbol jump.</summary>
    public void Select(MainTab tab)
    {
        Mark(tab);
        mButtonList[tab - MainTab.shop].Jump();
    }

    void Mark(MainTab tab)
    {
        for (var i = 0; i < Count; i++) mButtonList[i].IsSelected = i == tab - MainTab.shop;
    }

    public void ShowTeamBadge(int count)
    {
        mPrompt.Active = count > 0;
        mPrompt.Caption.Show(count);
    }
}

/// <summary>Tab with a symbol. While selected, the symbol is larger and has a name below it.</summary>
public sealed class TabButton : Button
{
    readonly Picture mImage;
    readonly Text mTextType;

    public TabButton(string say, string icon) : base("ui/blank")
    {
        (Floats, Tall) = (true, true);
        mImage = new(icon) { Width = 74, Floats = true };
        mTextType = Label(Violet, say);
        mTextType.Floats = true;
        Add(mImage, mTextType);
    }

    public bool IsSelected
    {
        set
        {
            (mImage.Width, mImage.Position.Y) = value ? (92, 20) : (74, 2);
            (mTextType.Active, mTextType.Position.Y) = (value, -36);
        }
    }

    public void Jump()
    {
        mImage.KillTweens();
        mImage.Scale = Vector2.One;
        new Sequence(mImage).Append(mImage.ScaleTo(1.3f, .15f).Ease(Ease.Linear)).Append(mImage.ScaleTo(1, .15f).Ease(Ease.Linear));
    }

    protected override void DrawSelf(DrawList list) { }      // invisible: the button only defines the area that can be tapped
}
