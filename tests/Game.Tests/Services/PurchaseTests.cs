using Cubegrove.Game.Services.Simulated;
namespace Cubegrove.Game.Tests.Services;

public sealed class PurchaseTests : IDisposable
{
    const string Coins = "cubegrove.coins100.199";

    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory();
    readonly List<string> messages = [];

    public void Dispose() => folder.Delete(recursive: true);

    TestGame Start()
    {
        var game = TestGame.Start(files: new(folder.FullName));
        game.Device.Receiver = (message, text) => messages.Add($"{message} {text}");
        return game;
    }

    static void Buy() => NativeSdkBridge.BuyCoins(Coins, "");

    public static TheoryData<Action<PurchaseSheet>, string[]> Answers => new()
    {
        { sheet => sheet.Pay(), [$"BuyCoinsOk_CallBack {Coins}", "BuyCoinsVerify 1", "BuyCoinsVerify2 true"] },
        { sheet => { sheet.Cancel(); sheet.Pay(); }, ["BuyCoinsCancel "] },
        { sheet => sheet.Fail("No money"), ["BuyCoinsError No money"] },
    };

    [Theory]
    [MemberData(nameof(Answers), DisableDiscoveryEnumeration = true)]
    public void The_store_answers_in_a_later_step(Action<PurchaseSheet> answer, string[] expected)
    {
        using var game = Start();
        Buy();
        Assert.Equal("USD 1.99", game.Device.Store.Sheet.Product.GetPriceInfo());

        answer(game.Device.Store.Sheet);
        Assert.Empty(messages);
        game.Step(3);

        Assert.Equal(expected, messages);
    }

    [Fact]
    public void A_purchase_succeeds_even_if_its_receipt_cannot_be_saved()
    {
        using var game = TestGame.Start(files: new(typeof(PurchaseTests).Assembly.Location));      // a file, so nothing can be saved in it
        game.Device.Receiver = (message, text) => messages.Add($"{message} {text}");
        Buy();

        game.Device.Store.Sheet.Pay();
        game.Step(3);

        Assert.Contains($"BuyCoinsOk_CallBack {Coins}", messages);
    }

    [Fact]
    public void A_payment_without_an_answer_is_answered_after_the_restart()
    {
        using (var game = Start())
        {
            game.Device.HoldsMessages = true;
            Buy();
            game.Device.Store.Sheet.Pay();
            Buy();                                           // refused, because the first payment wasn't answered yet
            Assert.Null(game.Device.Sheet);
            game.Step();
        }
        Assert.Empty(messages);

        for (var start = 0; start < 2; start++)
            using (var game = Start())
            {
                game.Step();
                Assert.Equal(start == 0 ? 0 : 3, messages.Count);
                NativeSdkBridge.GetIapJson();                // requests the products; the store then delivers what was paid
                game.Step(2);
            }
        Assert.Equal([$"BuyCoinsOk_CallBack {Coins}", "BuyCoinsVerify 1", "BuyCoinsVerify2 true"], messages);
    }

    [Fact]
    public void A_purchase_that_the_game_could_not_save_is_delivered_again_after_the_restart()
    {
        var file = Path.Combine(folder.FullName, "saved.db");
        Directory.CreateDirectory(file);                     // takes the place of the saved game, so nothing can be saved
        for (var start = 0; start < 2; start++)
            using (var game = TestGame.Start(store: Store.Open(file, _ => { }), files: new(folder.FullName)))
            {
                game.Running.Report = static (_, _) => { };
                game.Device.Receiver = (message, _) => messages.Add(message);
                if (start > 0) NativeSdkBridge.GetIapJson();
                else
                {
                    Buy();
                    game.Device.Store.Sheet.Pay();
                }
                game.Step(10);
                Assert.Equal(start + 1, messages.Count(static message => message == "BuyCoinsOk_CallBack"));
            }
    }
}
