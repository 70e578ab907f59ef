using Cubegrove.Game.Board;
namespace Cubegrove.Game.Editor;

/// <summary>Asks designers before their changes are lost.</summary>
partial class LevelEditorBoard
{
    /// <summary>The open level as it was when it was opened or last saved.</summary>
    byte[] stored;

    public bool HasUnsavedChanges => !LevelFile.Write(ToLevel()).AsSpan().SequenceEqual(stored);

    /// <summary>Called when the open level is the same as in its file, or when its changes are no longer needed.</summary>
    void MarkAsStored() => stored = LevelFile.Write(ToLevel());

    /// <summary>Does something that closes the open level. If it has unsaved changes, asks first whether to save them.</summary>
    public void Leave(Action act)
    {
        if (HasUnsavedChanges) EditorQuestionWindow.AskToSave(FileName, () => Save(act), Discard);
        else act();

        void Discard()
        {
            MarkAsStored();
            act();
        }
    }

    /// <param name="then">Called when the level is saved.</param>
    public void Save(Action then)
    {
        if (SaveLevelFile()) then();
    }

    /// <summary>Returns a function that opens the present level again, with its unsaved changes.</summary>
    /// <exception cref="LevelException">Something lies where no file can hold it.</exception>
    public Action Remember()
    {
        var (level, levelId, variant, before) = (LevelFile.Read(LevelFile.Write(ToLevel())), Info.levelId, mFailNum, stored);
        return () =>
        {
            Show(level);
            (Info.levelId, mFailNum, stored) = (levelId, variant, before);
        };
    }
}
