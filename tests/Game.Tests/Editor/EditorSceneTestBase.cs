using System.Numerics;
using Cubegrove.Game.Editor;
namespace Cubegrove.Game.Tests.Editor;

/// <summary>Base class for tests that use the level editor by mouse and keyboard, with a new level.</summary>
[Collection("designers' folder")]                            // the tests of this collection use the same folder
public abstract class EditorSceneTestBase : FlowTests
{
    protected const int Number = 876543;                     // level number that no other test uses

    protected EditorSceneTestBase()
    {
        LevelFilePaths.IsEditorMode = true;
        foreach (var file in Directory.CreateDirectory(LevelFilePaths.GetLevelFileDir()).EnumerateFiles($"*{Number}*")) file.Delete();
        GamePlay.mLevelInfo = new() { index = Number - 1 };
        Reopen();
    }

    protected static LevelEditorBoard Board => LevelEditorBoard.Instance;

    protected static string FileOf(string name) => LevelFilePaths.GetFile(name, GamePlay.ResPath);

    protected void Reopen()
    {
        game.Screen.Clear();
        game.Screen.Add(new LevelEditorScene());
        game.Step(30);
    }

    protected void Type(InputField field, string text)
    {
        field.TakeFocus();
        field.Value = text;
        game.Screen.Keys.Down(Key.Enter);
        game.Step();
    }

    /// <summary>Taps a cell of the board.</summary>
    /// <param name="top">Place of the board on the screen. It is lower while a guide is edited.</param>
    protected void TapCell(int x, int y, int top = 640) =>
        game.Tap(new Vector2(360, top + .7f * 1280 / 15) + new Vector2(x - 50, 49 - y) * GamePlay.Scale_X * 1280 / 15);
}
