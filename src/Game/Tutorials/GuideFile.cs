using Cubegrove.Game.Board;
namespace Cubegrove.Game.Tutorials;

/// <summary>The binary form of a guide, shifted like a level file. One that is cut off gives what it still holds.</summary>
public static partial class GuideFile
{
    const int CellSize = 8;

    public static GuideFileRecord Read(byte[] stored)
    {
        var guide = new GuideFileRecord();
        var file = new ByteBuffer(Log.Error);
        file.InitRead(LevelFile.Plain(stored));
        file.ReadInt(out guide.tipX);
        file.ReadInt(out guide.tipY);

        file.ReadInt(out var told);
        var there = Math.Clamp(told, 0, (file.length - file.position) / CellSize);
        for (var i = 0; i < there; i++)
        {
            file.ReadInt(out var x);
            file.ReadInt(out var y);
            guide.litCells.Add(new(x, y));
        }
        if (told > there) guide.litCells.Add(default);       // stands for all that are missing

        foreach (var language in Enum.GetValues<LanguageType>())
        {
            file.ReadString(out var text);
            guide.texts[language] = text;
        }
        return guide;
    }
}
