using Cubegrove.Engine.Pictures;
namespace Cubegrove.Engine.Ui;

/// <summary>Takes screenshots of single nodes.</summary>
public static class Photo
{
    /// <summary>Renders a node and its children alone, in the resolution of the screen. Null if the node has no size.</summary>
    public static Pixels? Of(Node node)
    {
        var game = RunningGame.Current;
        var pixels = game.Screen.PixelsPerUnit;
        var place = node.BoxOnStage;
        int width = (int)MathF.Round(place.Width * pixels), height = (int)MathF.Round(place.Height * pixels);
        if (width < 1 || height < 1) return null;

        var list = new DrawList(game.Assets.Letters);
        list.Start(new(0, 0, width, height), pixels, place.Corner);
        list.DrawAlone(node);
        return game.Render(list, width, height);
    }
}
