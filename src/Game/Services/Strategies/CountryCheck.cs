namespace Cubegrove.Game.Services;

/// <summary>Checks whether the player is in the USA, where some features differ. Developers can override the result.</summary>
public static class CountryCheck
{
    sealed class State
    {
        public CountryOverride Override;
    }

    static State Mine => RunningGame.Get<State>();

    public static bool IsUS() =>
        Mine.Override == CountryOverride.None ? NativeSdkBridge.GetCountry() == "us" : Mine.Override == CountryOverride.InUS;

    /// <summary>Switches to the next override, which lasts until the game ends.</summary>
    public static void CycleOverride() => Mine.Override = (CountryOverride)(((int)Mine.Override + 1) % 3);

    public static string GetStateText() => Mine.Override switch
    {
        CountryOverride.InUS => "美国",
        CountryOverride.Elsewhere => "非美国",
        _ => "无效",
    };
}

public enum CountryOverride { None, InUS, Elsewhere }
