namespace Cubegrove.Game.Tests.LevelFlow;

/// <summary>Base class for tests of the level display. The board is at rest, and the player has unlocked all boosters.</summary>
public abstract class DisplayTests : IDisposable
{
    protected const int Second = 60;

    protected readonly TestGame game = TestGame.Start();

    protected static GameWindow Display => GameWindow.Instance!;
    protected static PlayerInventory Inventory => PlayerDataManager.Instance.inventory;

    protected DisplayTests()
    {
        ProgressManager.Instance.UpdateLevelStars(19, 3);
        game.Level("r r b y\ng bx3 y r\nb y r g", goals: "cube red 30, box 3");
        PanelHelper.ShowPanel<GameWindow>(static display => display.BeginLevel());
        game.Step(Second);
    }

    public void Dispose() => game.Dispose();

    protected PropElement Button(PrizeKind kind) => Display.All<PropElement>().Single(button => button.mKind == kind);

    protected void PressEscape()
    {
        game.Screen.Keys.Up(Key.Escape);
        game.Step();
    }
}
