using Cubegrove.Game.Board;
namespace Cubegrove.Game.Editor;

/// <summary>One entry of the level editor's palette: a piece, a teleport or a tool.</summary>
public sealed class BoardElementRecord
{
    public int id;
    public bool isBoardTool, isEditTool;
    public TeleportMark teleportMark;
    public EItemType itemType;
    public EColorType color;
    public EDir direction;
    public ERocketType rocketType;
    public EOpenStatus openState;
    public byte layers, size = 1;
    public string spriteName = "", label = "";
}

/// <summary>How the editor draws a piece. Offsets count in cells.</summary>
public sealed class EditorIconRecord
{
    public string spriteName = "";
    public float scale = 1, offsetX, offsetY;
}
