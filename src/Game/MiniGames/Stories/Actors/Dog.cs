namespace Cubegrove.Game.MiniGames;

/// <summary>Hero of some stories, who has to reach the hare. The story is lost if a stone falls on the dog or a wolf touches it.</summary>
public sealed class Dog : Walker
{
    public Dog(Gait gait, params RoadPoint[] road) : base(skin: "hound", gait, road) => AttachBody(SolidLayer.SmallGameDog);

    /// <summary>Ends the story as lost.</summary>
    public void Fail() => Nearest<Story>()!.End(won: false);
}
