using Cubegrove.Engine.Pictures;
namespace Cubegrove.Engine.Ui;

/// <summary>Pictures of what the game shows.</summary>
public static class Photo
{
    /// <summary>A node with all that is in it, and nothing else, as sharp as the screen is now. Empty where it has no size.</summary>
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
        return game.Develop(list, width, height);
    }
}
