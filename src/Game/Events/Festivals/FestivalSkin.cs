namespace Cubegrove.Game.Events;

/// <summary>Lets a picture wear what a festival has drawn for it. It looks into the calendar whenever it is shown.</summary>
/// <param name="trim">For what is there during festivals only: "garland".</param>
public sealed class FestivalSkin(string? trim = null) : Behaviour
{
    string? ordinary;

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
        if (trim == null) picture.Image = Festivals.Instance.Dress(ordinary);
        else (picture.Image, picture.Alpha) = Festivals.Instance.Find(trim) is { } worn ? (worn, 1) : (ordinary, 0);
    }
}
