namespace Cubegrove.Game.Board;

/// <summary>Begins the chosen level. The windows that open before its first move aren't written yet.</summary>
partial class GamePlay
{
    /// <param name="restart">On the board that is there, without a change of scene.</param>
    public void StartLevel(bool restart)
    {
        if (mLevelInfo is { } level) LoadLevelFile(level.GetLevelFileName());
    }
}
