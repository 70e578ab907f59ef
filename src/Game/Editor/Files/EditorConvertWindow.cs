namespace Cubegrove.Game.Editor;

/// <summary>Starts the writing of all files for the other games.</summary>
public sealed class EditorConvertWindow : ToolWindow
{
    const float UntilLevels = 2;

    public EditorConvertWindow() : base("转换")
    {
        Fill(Grid(2,
            new ToolButton("ui/save", "orlu", LevelFileExporter.LevelFileExporterD.Run),
            new ToolButton("ui/save", "veko", LevelFileExporter.LevelFileExporterC.Run),
            new ToolButton("ui/save", "tasvik", LevelFileExporter.LevelFileExporterB.Run),
            new ToolButton("ui/save", "morvane", () =>
            {
                LevelFileExporter.GuideFileExporter.Run();
                After(UntilLevels, LevelFileExporter.LevelFileExporterA.Run);
            })));
    }
}
