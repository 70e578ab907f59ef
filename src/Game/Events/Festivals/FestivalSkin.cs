namespace Cubegrove.Game.Events;

/// <summary>Replaces a picture by the version of the current festival, if there is one, each time the picture is shown.</summary>
/// <param name="decoration">Name of a decoration that is visible only during festivals, such as "garland"; null for others.</param>
public sealed class FestivalSkin(string? decoration = null) : Behaviour
{
    string? ordinary;

    /// <summary>Creates a decoration that is visible only during festivals that have a picture for it.</summary>
    public static Picture Decoration(string name, float width = float.NaN)
    {
        var picture = new Picture("ui/blank") { Width = width };
        picture.Attach(new FestivalSkin(name));
        return picture;
    }

    protected override void OnShown()
    {
        var picture = (Picture)Node;
        ordinary ??= picture.Image;
        if (decoration == null) picture.Image = Festivals.Instance.VersionOf(ordinary);
        else (picture.Image, picture.Alpha) = Festivals.Instance.Find(decoration) is { } found ? (found, 1) : (ordinary, 0);
    }
}
