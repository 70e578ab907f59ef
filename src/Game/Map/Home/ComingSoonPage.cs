namespace Cubegrove.Game.Map;

/// <summary>A page that is not there yet: one of our friends is building it.</summary>
public abstract class ComingSoonPage : MainGroup_SubUI
{
    protected ComingSoonPage(string title, string friend, string icon)
    {
        var sign = new Picture("ui/coming-soon") { Width = 460 }.With(Column(Picture(icon, Huge), Label(Gold, "ComingSoon", Huge)).Gap(Small).Wide());
        Add(
            new Backdrop("map/page") { TakesTaps = true },
            new Picture("ui/ribbon-red") { Width = 500, Floats = true, Anchor = new(.5f, .17f) }.With(Label(Violet, title, Huge)),
            Column(sign, Picture(friend, Huge)).Gap(Small));
    }
}

public sealed class MainGroup_Shop : ComingSoonPage
{
    public readonly TopBarWidget mTopBarWidget = new(isOnHome: false);

    public MainGroup_Shop() : base("Shop", "portrait/1", "ui/tab-shop") => Add(mTopBarWidget.In(Top));
}

public sealed class MainGroup_Ranking() : ComingSoonPage("Rank", "portrait/4", "ui/tab-rank");

public sealed class MainGroup_Team() : ComingSoonPage("Team", "portrait/6", "ui/tab-team");

public sealed class MainGroup_Chapter() : ComingSoonPage("Chapter", "portrait/2", "ui/tab-chapter");
