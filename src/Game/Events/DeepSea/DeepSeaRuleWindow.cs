namespace Cubegrove.Game.Events;

/// <summary>The rules of the dive.</summary>
public sealed class DeepSeaRuleWindow() : ReadingWindow("DeepSeaTreasure", "OK",
    Rule("deep-sea/diver", "DeepSeaRule_1"), Rule("deep-sea/clam-full", "DeepSeaRule_2"), Rule("ui/chest-gold", "DeepSeaRule_3"),
    Rule("deep-sea/ledge-ship", "DeepSeaRule_4"), Rule("ui/clock", "DeepSeaRule_5"));
