namespace Cubegrove.Game.MiniGames;

/// <summary>The hero. Falling things bump into him, and that ends badly.</summary>
public sealed class Dog : Walker
{
    public Dog(Gait gait, params RoadPoint[] road) : base(skin: "hound", gait, road) => AttachBody(SolidLayer.SmallGameDog);

    /// <summary>Ends the story: the dog has been hurt.</summary>
    public void Fail() => Nearest<Story>()!.End(won: false);
}
