using System.Diagnostics;
using System.Runtime.CompilerServices;
namespace Cubegrove.Game.Tests.Player;

/// <summary>
/// Kills the game again and again during purchases.
/// The game runs in a second process of this test program.
/// </summary>
public sealed class KillTests
{
    const string BuyIn = "BUY_IN", Pays = "pays", HasPaid = "has paid";
    const int Pack = 9, Coins = 1000, Boosters = 2;

    static PlayerInventory Inventory => PlayerDataManager.Instance.inventory;

    /// <summary>Starts the game and waits until the store has delivered all paid products.</summary>
    static TestGame Start(string folder)
    {
        var store = Store.Open(Path.Combine(folder, "saved.db"), aside => throw new InvalidDataException(aside));
        var game = TestGame.Start(store: store, files: new(folder));
        Managers.Start();
        game.Step(5);
        return game;
    }

    /// <summary>In the second process, buys a pack in an endless loop and prints each step. Does nothing in the test process.</summary>
    [ModuleInitializer]
    internal static void BuyUntilKilled()
    {
        if (Environment.GetEnvironmentVariable(BuyIn) is not { } folder) return;
        using var game = Start(folder);
        while (true)
        {
            game.Screen.After(0, () => GameInterfaceManager.Instance.BuyProduct(Pack));
            game.Step();
            Console.WriteLine($"{Pays} {Inventory.payCount + 1}");
            game.Device.Store.Sheet.Pay();
            Console.WriteLine($"{HasPaid} {Inventory.payCount + 1}");
            game.Step(4);
        }
    }

    [Fact]
    public void A_paid_product_is_delivered_exactly_once_if_the_game_is_killed()
    {
        var folder = Directory.CreateTempSubdirectory().FullName;
        for (var times = 0; times < 12; times++)
        {
            var (state, count) = KillWhileBuying(folder, microseconds: times * 170);

            using var game = Start(folder);
            var bought = Inventory.payCount.Value;
            Assert.InRange(bought, state == HasPaid ? count : count - 1, count);
            Assert.Equal(
                (100 + bought * Coins, 1 + bought * Boosters, 1 + bought * Boosters),
                (Inventory.gold, Inventory.hammerNum, Inventory.ferrisWheelNum));
        }
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>Starts the second process, kills it after some purchases, and returns the last step that it printed.</summary>
    static (string State, int Count) KillWhileBuying(string folder, int microseconds)
    {
        var program = Path.ChangeExtension(typeof(KillTests).Assembly.Location, OperatingSystem.IsWindows() ? "exe" : null);
        var start = new ProcessStartInfo(program)
        {
            RedirectStandardOutput = true,
            // a killed process would leave the debugging pipes of the runtime behind
            Environment = { [BuyIn] = folder, ["DOTNET_EnableDiagnostics"] = "0" },
        };
        using var process = Process.Start(start)!;
        var output = "";
        for (var lines = 0; lines < 7; lines++)
            output = process.StandardOutput.ReadLine() ?? throw new InvalidOperationException("The game ended by itself.");
        for (var begin = Stopwatch.GetTimestamp(); Stopwatch.GetElapsedTime(begin).TotalMicroseconds < microseconds;) { }
        process.Kill();
        if (process.StandardOutput.ReadToEnd().Split('\n')[..^1] is [.., var last]) output = last;
        process.WaitForExit();
        return (output[..output.LastIndexOf(' ')], int.Parse(output[output.LastIndexOf(' ')..]));
    }
}
