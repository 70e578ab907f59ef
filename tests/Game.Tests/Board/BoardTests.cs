namespace Cubegrove.Game.Tests.Board;

/// <summary>Base class for tests that play a level on the board.</summary>
public abstract class BoardTests : IDisposable
{
    protected readonly TestGame game = TestGame.Start();

    public void Dispose() => game.Dispose();

    protected IEnumerable<string> Windows => game.Windows;

    /// <summary>Hits a cell several times, with a pause of 12 steps after each hit.</summary>
    protected void HitSlowly(int x, int y, int times)
    {
        for (; times > 0; times--)
        {
            game.Hit(x, y);
            game.Step(12);
        }
    }
}
