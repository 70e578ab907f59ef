using Cubegrove.Game.Board;
namespace Cubegrove.Game.Editor;

/// <summary>Asks designers before changes are lost: their own, or those that somebody else has made to the file.</summary>
partial class LevelEditorBoard
{
    /// <summary>The open level as it was when it was opened or last saved, and the time at which its file was written.</summary>
    (byte[] Level, DateTime Written) stored;

    public bool HasUnsavedChanges => !LevelFile.Write(ToLevel()).AsSpan().SequenceEqual(stored.Level);

    string FilePath => LevelFilePaths.GetFile(FileName, GamePlay.ResPath);

    /// <summary>Called when the open level is the same as in its file, or when its changes are no longer needed.</summary>
    void MarkAsStored() => stored = (LevelFile.Write(ToLevel()), File.GetLastWriteTimeUtc(FilePath));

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

    /// <summary>Saves the level. If somebody else has changed its file since it was opened, asks first whether to replace that.</summary>
    /// <param name="then">Called when the level is saved.</param>
    public void Save(Action then)
    {
        if (File.Exists(FilePath) && File.GetLastWriteTimeUtc(FilePath) != stored.Written)
            EditorQuestionWindow.Ask($"{FileName} 已在编辑器外被修改", ("ui/save", "覆盖", Write));
        else Write();

        void Write()
        {
            if (SaveLevelFile()) then();
        }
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
