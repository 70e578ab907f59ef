namespace Cubegrove.Game.Events;

/// <summary>Replaces a picture by the version of the current festival, if there is one, each time the picture is shown.</summary>
/// <param name="trim">Name of a decoration, such as "garland", which is visible only during festivals; null for other pictures.</param>
public sealed class FestivalSkin(string? trim = null) : Behaviour
{
    string? ordinary;

    /// <summary>Creates a decoration that is visible only during festivals that have a picture for it.</summary>
    public static Picture Trim(string part, float width = float.NaN)
    {
        var picture = new Picture("ui/blank") { Width = width };
        picture.Attach(new FestivalSkin(part));
        return picture;
    }

    protected override void OnShown()
    {
        var picture = (Picture)Node;
        ordinary ??= picture.Image;
        if (trim == null) picture.Image = Festivals.Instance.VersionOf(ordinary);
        else (picture.Image, picture.Alpha) = Festivals.Instance.Find(trim) is { } decoration ? (decoration, 1) : (ordinary, 0);
    }
}
