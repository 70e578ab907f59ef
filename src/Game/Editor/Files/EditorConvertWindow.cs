namespace Cubegrove.Game.Editor;

/// <summary>Starts the export of all level files for other games.</summary>
public sealed class EditorConvertWindow : ToolWindow
{
    /// <summary>Pause in seconds between the export of the guides and that of the levels.</summary>
    const float PauseBeforeLevels = 2;

    public EditorConvertWindow() : base("转换")
    {
        Fill(Grid(2,
            new ToolButton("ui/save", "orlu", LevelFileExporter.LevelFileExporterD.Run),
            new ToolButton("ui/save", "veko", LevelFileExporter.LevelFileExporterC.Run),
            new ToolButton("ui/save", "tasvik", LevelFileExporter.LevelFileExporterB.Run),
            new ToolButton("ui/save", "morvane", () =>
            {
                LevelFileExporter.GuideFileExporter.Run();
                After(PauseBeforeLevels, LevelFileExporter.LevelFileExporterA.Run);
            })));
    }
}
