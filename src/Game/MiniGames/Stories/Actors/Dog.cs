namespace Cubegrove.Game.MiniGames;

/// <summary>Hero of the stories. The story is lost when something falls on the dog.</summary>
public sealed class Dog : Walker
{
    public Dog(Gait gait, params RoadPoint[] road) : base(skin: "hound", gait, road) => AttachBody(SolidLayer.SmallGameDog);

    /// <summary>Ends the story as lost.</summary>
    public void Fail() => Nearest<Story>()!.End(won: false);
}
