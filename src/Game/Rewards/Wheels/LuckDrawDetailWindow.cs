namespace Cubegrove.Game.Rewards;

/// <summary>The rules of the wheel with the jackpot.</summary>
public sealed class LuckDrawDetailWindow() : ReadingWindow("LuckDrawDetailTitle", "OK",
    Rule("ui/ticket", "LuckDrawDetail_4"), Rule("ui/coins-3", "LuckDrawDetail_2"), Rule("ui/clock", "LuckDrawDetail_5"));
