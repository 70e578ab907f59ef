using System.Numerics;
namespace Cubegrove.Game.Map;

/// <summary>A page that is not there yet: a board says so, and some of those who live on the map wait in front of it.</summary>
public abstract class ComingSoonPage : MainGroup_SubUI
{
    protected ComingSoonPage(string title, string icon, params ReadOnlySpan<string> friends)
    {
        var meadow = Sky();
        var far = 0;
        foreach (var friend in friends)
        {
            var one = new MapThing();
            one.Show($"map/{friend}", default, mirrored: far % 2 == 1);
            meadow.Add(new Node { Position = new(far * 150 - 75 * (friends.Length - 1), -330), Scale = new Vector2(1.9f) }.With(one));
            far++;
        }
        Add(new Backdrop("map/page") { TakesTaps = true });
        Fill(
            new Picture("ui/ribbon-red") { Width = 500, Anchor = new(.5f, .15f) }.With(Label(Violet, title, Huge)),
            new Picture("ui/coming-soon") { Width = 460 }.With(Column(Picture(icon, Huge), Label(Gold, "ComingSoon", Huge)).Gap(Small).Wide()),
            meadow);
    }
}

public sealed class MainGroup_Team() : ComingSoonPage("Team", "ui/tab-team", "meadow-sheep", "orchard-bunny", "meadow-sheep");
