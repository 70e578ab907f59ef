namespace Cubegrove.Game.Events;

/// <summary>Five players fly towards a finish: each won level brings them on, and the first three to arrive win prizes.</summary>
[Draft]
public sealed partial class SkyRaceWindow : WindowBase
{
    const int Racers = 5;
    public const int Wins = 15;

    /// <summary>The planes come in one after the other.</summary>
    public void Show(IReadOnlyList<Ranked> racers)
    {
        for (var i = 0; i < mElementList.Length; i++)
        {
            mElementList[i].Active = i < racers.Count;
            if (i < racers.Count) mElementList[i].Show(racers[i], delay: .15f * i);
        }
    }
}
