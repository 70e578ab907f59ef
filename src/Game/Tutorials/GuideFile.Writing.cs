using Cubegrove.Game.App;
using Cubegrove.Game.Board;
namespace Cubegrove.Game.Tutorials;

partial class GuideFile
{
    const int Capacity = 102_400;

    /// <exception cref="ArgumentException">The guide is too long for a guide file.</exception>
    public static byte[] Write(GuideFileRecord guide)
    {
        var file = new ByteBuffer();
        file.InitWrite(Capacity);
        file.WriteInt(guide.tipX);
        file.WriteInt(guide.tipY);
        file.WriteInt(guide.litCells.Count);
        foreach (var cell in guide.litCells)
        {
            file.WriteInt(cell.x);
            file.WriteInt(cell.y);
        }
        foreach (var language in Enum.GetValues<LanguageType>()) file.WriteString(guide.texts[language]);
        return LevelFile.Encode(file.ToArray());
    }
}
