namespace Cubegrove.Game.Services;

/// <summary>Some things are different in the USA. Developers can say where they are.</summary>
public static class CountryCheck
{
    sealed class State
    {
        public CountryOverride Override;
    }

    static State Mine => RunningGame.Get<State>();

    public static bool IsUS() => Mine.Override == CountryOverride.None ? NativeSdkBridge.GetCountry() == "us" : Mine.Override == CountryOverride.InUS;

    /// <summary>Until the game ends.</summary>
    public static void CycleOverride() => Mine.Override = (CountryOverride)(((int)Mine.Override + 1) % 3);

    public static string GetStateText() => Mine.Override switch
    {
        CountryOverride.InUS => "美国",
        CountryOverride.Elsewhere => "非美国",
        _ => "无效",
    };
}

public enum CountryOverride { None, InUS, Elsewhere }
