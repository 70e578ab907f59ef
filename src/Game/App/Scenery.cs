using System.Numerics;
namespace Cubegrove.Game.App;

/// <summary>Both sides of the stage, in windows that are too wide for it: the country behind the stage goes on there, in a softer light.</summary>
public sealed class Scenery : Node
{
    /// <summary>One may come over the other.</summary>
    readonly Vista[] mVistas = Many<Vista>(3);
    readonly Picture mShadeLeft = new("scene/shade") { Scale = new(-1, 1) }, mShadeRight = new("scene/shade");
    readonly Picture mDark = new("ui/blank") { Wide = true, Tall = true, Tint = Darkness.Ink };

    /// <summary>Seen from above the country goes on, too.</summary>
    readonly Node mMap = new() { Wide = true, Tall = true };

    public Scenery() => Add(mMap).Add(mVistas).Add(mDark, mShadeLeft, mShadeRight);

    /// <summary>The stage was laid out before.</summary>
    protected override Vector2 MeasureContent(Vector2 room)
    {
        var screen = RunningGame.Current.Screen;
        if (!screen.HasSides) return base.MeasureContent(room);
        var stage = screen.Stage.Size / screen.PixelsPerUnit;
        ShowMap(Map.LevelMap.Instance?.Beside);
        var shown = Backdrop.AllShown;
        for (var i = 0; i < mVistas.Length; i++) mVistas[i].Show(i < shown.Count ? shown[i] : null, stage);

        mShadeLeft.Width = mShadeRight.Width = MathF.Max(1, (room.X - stage.X) / 2);
        mShadeLeft.Height = mShadeRight.Height = room.Y;
        mShadeRight.Position.X = (room.X + stage.X) / 4;
        mShadeLeft.Position.X = -mShadeRight.Position.X;
        mDark.Alpha = Darkness.Deepest;
        return base.MeasureContent(room);
    }

    void ShowMap(Node? map)
    {
        if (mMap.Children is [var shown] && shown != map) shown.Remove();
        if (map is { Parent: null }) mMap.Add(map);
    }
}

/// <summary>What is seen of a country beside the stage. Its picture joins that on the stage; beyond its ends it is seen in a mirror.</summary>
sealed class Vista : Node
{
    /// <summary>The whole picture, in units of that on the stage.</summary>
    const float Across = 2800 / 1.5f, Down = 1536 / 1.5f;

    readonly Picture[] mParts = [new("scene/meadow-wide"), new("scene/meadow-wide") { Scale = new(-1, 1) }, new("scene/meadow-wide") { Scale = new(-1, 1) }];

    public Vista() => Add(mParts);

    /// <summary>What stands on the stage, and how its picture is called here, if there is one.</summary>
    (string OnStage, string Image) shown = ("", "");

    public void Show(Backdrop? of, Vector2 stage)
    {
        if (of != null && shown.OnStage != of.Image) shown = (of.Image, RunningGame.Current.Assets.Pictures.Has($"{of.Image}-wide") ? $"{of.Image}-wide" : "");
        Active = of != null && shown.Image != "";
        if (!Active) return;
        var size = MathF.Max(stage.X / Screen.Smallest.X, stage.Y / Screen.Smallest.Y) * Backdrop.Larger;
        (Alpha, Light) = (of!.Alpha, of.Parent?.Light ?? 1);
        for (var i = 0; i < mParts.Length; i++)
        {
            var part = mParts[i];
            (part.Image, part.Tint, part.Width, part.Height) = (shown.Image, of.Tint, Across * size, Down * size);
            part.Position.X = i switch { 0 => 0, 1 => -Across * size, _ => Across * size };
        }
    }
}
