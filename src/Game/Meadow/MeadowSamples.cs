namespace Cubegrove.Game.Meadow;

sealed class MeadowSamples : Samples
{
    public MeadowSamples()
    {
        Scene("Meadow", _ => RunningGame.Current.Screen.Add(new MeadowScene()));
    }
}
