namespace Cubegrove.Game.Rewards;

/// <summary>Explains the rules of the jackpot wheel.</summary>
public sealed class LuckDrawDetailWindow() : ReadingWindow("LuckDrawDetailTitle", "OK",
    Rule("ui/ticket", "LuckDrawDetail_4"), Rule("ui/coins-3", "LuckDrawDetail_2"), Rule("ui/clock", "LuckDrawDetail_5"));
