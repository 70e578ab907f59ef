using System.Numerics;
using Cubegrove.Game.Services.Simulated;
namespace Cubegrove.Game.Tests.Services;

public sealed class DeviceScreenTests : IDisposable
{
    readonly TestGame game = TestGame.Start();
    readonly DeviceScreen screen;
    readonly List<string> messages = [];

    public DeviceScreenTests()
    {
        screen = new(game.Running, game.Device);
        game.Device.Receiver = (message, _) => messages.Add(message);
    }

    public void Dispose()
    {
        screen.Dispose();
        game.Dispose();
    }

    void Tap(string caption, int finger = Pointer.Mouse)
    {
        screen.Update(game.Device.Sheet, 1 / 60d);
        var button = screen.Screen.Visible<TextButton>().Single(button => button.Caption.Value == caption);
        screen.Screen.Pointer.Down(button.OnStage, finger);
        screen.Screen.Pointer.Up(button.OnStage, finger);
        screen.Update(game.Device.Sheet, 1 / 60d);
    }

    [Fact]
    public void A_purchase_can_be_confirmed_on_the_simulated_device()
    {
        NativeSdkBridge.BuyCoins("cubegrove.coins100.199", "");

        Tap("Buy");
        game.Step(3);

        Assert.Equal("BuyCoinsOk_CallBack", messages[0]);
    }

    [Theory]
    [InlineData(720, 1280)]
    [InlineData(1600, 900)]
    public void A_dialog_darkens_the_whole_window_evenly(int width, int height)
    {
        screen.Screen.Resize(width, height);
        NativeSdkBridge.BuyCoins("cubegrove.coins100.199", "");
        screen.Update(game.Device.Sheet, 1 / 60d);

        var (list, blank) = (new DrawList(game.Running.Assets.Letters), game.Running.Assets.Picture("ui/blank").Source);
        screen.Screen.FillDrawList(list);
        foreach (var place in new Vector2[] { new(.05f, .5f), new(.5f, .05f), new(.95f, .5f) })
            Assert.Single(list.Quads.ToArray(), quad => blank.Contains(quad.Source.Centre) && Covers(quad, place * new Vector2(width, height)));

        static bool Covers(Quad quad, Vector2 point) => new Rect(quad.TopLeft, quad.BottomRight - quad.TopLeft).Contains(point);
    }

    [Fact]
    public void Escape_closes_a_dialog_of_the_simulated_device()
    {
        NativeSdkBridge.BuyCoins("cubegrove.coins100.199", "");
        screen.Update(game.Device.Sheet, 1 / 60d);

        screen.Screen.Keys.Up(Key.Escape);
        screen.Update(game.Device.Sheet, 1 / 60d);

        Assert.Null(game.Device.Sheet);
    }

    /// <summary>The finger is released over the game, so the phone's screen doesn't hear of it.</summary>
    [Fact]
    public void A_finger_on_a_dialog_that_closes_does_not_disturb_the_next_one()
    {
        NativeSdkBridge.BuyCoins("cubegrove.coins100.199", "");
        screen.Update(game.Device.Sheet, 1 / 60d);
        screen.Screen.Pointer.Down(new(9, 9), finger: 1);
        Tap("Cancel");
        game.Step(3);

        NativeSdkBridge.BuyCoins("cubegrove.coins100.199", "");
        Tap("Buy", finger: 2);

        Assert.Null(game.Device.Sheet);
    }

    [Fact]
    public void The_code_of_an_account_can_be_pasted()
    {
        game.Screen.Keys.Clipboard = "K7QM-4TZP-9WXA";
        NativeSdkBridge.FacebookLogin();
        screen.Update(game.Device.Sheet, 1 / 60d);

        var field = screen.Screen.Visible<InputField>().Single();
        screen.Screen.Keys.Focus = field;
        screen.Screen.Keys.Down(Key.Paste);
        screen.Update(game.Device.Sheet, 1 / 60d);

        Assert.Equal("K7QM-4TZP-9WXA", field.Value);
    }

    [Fact]
    public void A_simulated_video_ends_after_its_real_length()
    {
        var unit = new AdUnit(AdFormatName.RewardedVideo, "");
        var notices = new List<AdNoticeKind>();
        game.Device.Ads.NoticeReceived += notice => notices.Add(notice.Kind);
        game.Device.Ads.Load(unit);
        game.Device.Ads.Show(unit);

        for (var seconds = 0; seconds < VideoSheet.Length; seconds++) screen.Update(game.Device.Sheet, 1);

        Assert.Null(game.Device.Sheet);
        game.Step(3);
        Assert.Contains(AdNoticeKind.RewardReceived, notices);
    }
}
