using System.Numerics;
using Cubegrove.Game.Map;
namespace Cubegrove.Game.App;

/// <summary>Fills the free areas at both sides of the stage, if the window is wider, with a continuation of its background.</summary>
public sealed class Scenery : Node
{
    /// <summary>One for each visible backdrop, since several can lie over each other.</summary>
    readonly SideBackdrop[] mBackdrops = Many<SideBackdrop>(6);
    readonly Picture mShadeLeft = new("scene/shade") { Scale = new(-1, 1) }, mShadeRight = new("scene/shade");
    readonly Picture mDark = new("ui/blank") { Wide = true, Tall = true, Tint = Darkness.Ink };

    /// <summary>Parts of the level map beside the stage.</summary>
    readonly Node mMap = new() { Wide = true, Tall = true };

    public Scenery() => Add(mMap).Add(mBackdrops).Add(mDark, mShadeLeft, mShadeRight);

    /// <summary>Adapts the sides to the stage. Its layout is already complete when this is called.</summary>
    protected override Vector2 MeasureContent(Vector2 room)
    {
        var screen = RunningGame.Current.Screen;
        if (!screen.HasSides) return base.MeasureContent(room);
        var stage = screen.Stage.Size / screen.PixelsPerUnit;
        ShowMaps();
        var shown = Backdrop.AllShown;
        for (var i = 0; i < mBackdrops.Length; i++) mBackdrops[i].Show(i < shown.Count ? shown[i] : null, stage);

        mShadeLeft.Width = mShadeRight.Width = MathF.Max(1, (room.X - stage.X) / 2);
        mShadeLeft.Height = mShadeRight.Height = room.Y;
        mShadeRight.Position.X = (room.X + stage.X) / 4;
        mShadeLeft.Position.X = -mShadeRight.Position.X;
        mDark.Alpha = DarknessOver(shown.LastOrDefault());
        return base.MeasureContent(room);
    }

    /// <summary>Darkness beside the stage. Follows the topmost backdrop while it fades in or out.</summary>
    static float DarknessOver(Backdrop? topmost) => topmost == null
        ? Darkness.Deepest
        : float.Lerp(Darkness.Deepest, Darkness.DeepestOver(topmost), AlphaOnStage(topmost));

    void ShowMaps()
    {
        var maps = MapView.AllShown;
        for (var i = 0; i < maps.Count; i++)
        {
            if (maps[i].Beside is not { } land) continue;
            if (land.Parent == null) mMap.Add(land);
            land.Alpha = AlphaOnStage(maps[i]);
        }
    }

    /// <summary>Visible opacity of a node, including that of all nodes that contain it.</summary>
    internal static float AlphaOnStage(Node node)
    {
        var alpha = node.Alpha;
        for (var outer = node.Parent; outer != null; outer = outer.Parent) alpha *= outer.Alpha;
        return alpha;
    }
}

/// <summary>
/// Continues one backdrop on both sides of the stage. Some backdrops have a second, wider picture of the same landscape for this. The
/// others are continued with mirrored copies of themselves, as is a wide picture that ends within the window.
/// </summary>
sealed class SideBackdrop : Node
{
    /// <summary>The files of wide pictures have half the resolution of those for the stage.</summary>
    const float Enlargement = 2;

    /// <summary>Copies of the picture from left to right. Every other one is mirrored.</summary>
    readonly Picture[] mParts =
    [
        .. Enumerable.Range(-2, 5)
            .Select(static place => new Picture("scene/meadow-wide") { Scale = new(place % 2 == 0 ? 1 : -1, 1) }),
    ];

    public SideBackdrop() => Add(mParts);

    /// <summary>Names of the picture on the stage and of its wide version, if there is one.</summary>
    (string OnStage, string? Wide) shown = ("", null);

    public void Show(Backdrop? of, Vector2 stage)
    {
        Active = of != null;
        if (of == null) return;
        if (shown.OnStage != of.Image) shown = (of.Image, FindWidePicture(of.Image));
        var aside = of.OnStage - stage / 2;
        Light = of.Parent?.Light ?? 1;
        Alpha = Scenery.AlphaOnStage(of) * MathF.Max(0, 1 - MathF.Abs(aside.X) / stage.X);      // fades while its page slides away
        if (shown.Wide == null) { Show(of.Image, of.Tint, of.Box.Size, stage.X, -aside.Y); return; }
        var drawn = RunningGame.Current.Assets.Pictures[shown.Wide].Size * Enlargement;
        var size = drawn * MathF.Max(stage.X / Screen.SmallestStage.X, stage.Y / Screen.SmallestStage.Y) * Backdrop.Larger;
        var scrolls = drawn.Y >= Screen.SmallestStage.Y;     // only pictures that scroll have wide ones of full height
        var hangsFromTop = aside.Y > 1;
        Show(shown.Wide, of.Tint, size, height: scrolls ? -aside.Y : hangsFromTop ? (stage.Y - size.Y) / 2 : 0);
    }

    static string? FindWidePicture(string name) =>
        RunningGame.Current.Assets.Pictures.Has($"{name}-wide") ? $"{name}-wide" : null;

    void Show(string image, uint tint, Vector2 size, float step = 0, float height = 0)
    {
        for (var i = 0; i < mParts.Length; i++)
        {
            var part = mParts[i];
            (part.Image, part.Tint, part.Width, part.Height) = (image, tint, size.X, size.Y);
            part.Position = new((i - mParts.Length / 2) * (step > 0 ? step : size.X), height);
        }
    }
}
