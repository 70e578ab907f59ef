namespace Cubegrove.Game.Tests.Board;

/// <summary>A level on the board for each test.</summary>
public abstract class BoardTests : IDisposable
{
    protected readonly TestGame game = TestGame.Start();

    public void Dispose() => game.Dispose();

    protected IEnumerable<string> Windows => game.Windows;

    /// <summary>Hits a cell some times, each long after the one before.</summary>
    protected void HitSlowly(int x, int y, int times)
    {
        for (; times > 0; times--)
        {
            game.Hit(x, y);
            game.Step(12);
        }
    }
}
