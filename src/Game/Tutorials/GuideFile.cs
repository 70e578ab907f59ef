using Cubegrove.Game.Board;
namespace Cubegrove.Game.Tutorials;

/// <summary>
/// Reads and writes guide files, which are encoded like level files. If the end of a file is missing, the rest is still read.
/// </summary>
public static partial class GuideFile
{
    const int BytesPerCell = 8;

    public static GuideFileRecord Read(byte[] stored)
    {
        var guide = new GuideFileRecord();
        var file = new ByteBuffer(Log.Error);
        file.InitRead(LevelFile.Decode(stored));
        file.ReadInt(out guide.tipX);
        file.ReadInt(out guide.tipY);

        file.ReadInt(out var statedCount);
        var storedCount = Math.Clamp(statedCount, 0, (file.length - file.position) / BytesPerCell);
        for (var i = 0; i < storedCount; i++)
        {
            file.ReadInt(out var x);
            file.ReadInt(out var y);
            guide.litCells.Add(new(x, y));
        }
        if (statedCount > storedCount) guide.litCells.Add(default);       // one cell in place of all missing ones

        foreach (var language in Enum.GetValues<LanguageType>())
        {
            file.ReadString(out var text);
            guide.texts[language] = text;
        }
        return guide;
    }
}
