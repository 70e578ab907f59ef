using System.Net;
using Cubegrove.Engine.Pictures;
namespace Cubegrove.Game.Tests.App;

public sealed class WebPictureTests : IDisposable
{
    readonly TestGame game = TestGame.Start();
    readonly Service service = new();

    public WebPictureTests() => game.Running.Provide(new PictureService(new("http://pictures"), () => service));

    public void Dispose() => game.Dispose();

    /// <summary>Web service whose answers are sent by the test.</summary>
    sealed class Service : HttpMessageHandler
    {
        public readonly List<(string Path, TaskCompletionSource<byte[]> Answer)> Requests = [];

        protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellation)
        {
            var answer = new TaskCompletionSource<byte[]>();
            Requests.Add((request.RequestUri!.PathAndQuery, answer));
            return new() { StatusCode = HttpStatusCode.OK, Content = new ByteArrayContent(await answer.Task.WaitAsync(cancellation)) };
        }
    }

    (Picture Picture, WebPicture Web) Show()
    {
        var picture = new Picture("portrait/0");
        game.Screen.Add(picture);
        return (picture, picture.Attach(new WebPicture()));
    }

    void Wait(Func<bool> until)
    {
        for (var tries = 0; tries < 20_000 && !until(); tries++)
        {
            Thread.Sleep(1);
            game.Step();
        }
        Assert.True(until());
    }

    [Fact]
    public void A_user_id_is_escaped_in_the_address_of_the_picture()
    {
        Show().Web.Show("../x?y=/z");
        Wait(() => service.Requests.Count == 1);
        Assert.Equal("/..%2Fx%3Fy%3D%2Fz/picture?type=normal", service.Requests[0].Path);
    }

    [Fact]
    public void A_late_answer_does_not_replace_the_picture_of_a_reused_row()
    {
        var (picture, web) = Show();
        web.Show("ann");
        web.Show("bob");
        Wait(() => service.Requests.Count == 2);
        service.Requests[1].Answer.SetResult(new Pixels(8, 8).ToPng());
        Wait(() => picture.Image != "portrait/0");
        var bob = picture.Image;
        service.Requests[0].Answer.TrySetResult(new Pixels(4, 4).ToPng());
        game.Step(5);
        Assert.Equal(bob, picture.Image);
    }

    /// <summary>As in a ranking, which shows the player's own row a second time below the list.</summary>
    [Fact]
    public void A_player_shown_twice_has_the_same_picture_in_both_places()
    {
        var (first, second) = (Show(), Show());
        first.Web.Show("ann");
        second.Web.Show("ann");
        Wait(() => service.Requests.Count == 2);

        foreach (var request in service.Requests) request.Answer.SetResult(new Pixels(8, 8).ToPng());
        Wait(() => first.Picture.Image != "portrait/0" && second.Picture.Image != "portrait/0");

        Assert.Equal(first.Picture.Image, second.Picture.Image);
    }

    [Theory]
    [InlineData(0)]                                          // not a picture
    [InlineData(1100)]                                       // too large
    public void An_invalid_web_picture_is_ignored(int size)
    {
        var (picture, web) = Show();
        web.Show("ann");
        Wait(() => service.Requests.Count == 1);
        service.Requests[0].Answer.SetResult(size == 0 ? [1, 2, 3] : new Pixels(size, 4).ToPng());
        for (var i = 0; i < 20; i++)
        {
            Thread.Sleep(1);
            game.Step();
        }
        Assert.Equal("portrait/0", picture.Image);
    }
}
