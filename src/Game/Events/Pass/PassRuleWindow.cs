namespace Cubegrove.Game.Events;

/// <summary>All rules of the pass, one after the other.</summary>
public sealed class PassRuleWindow : WindowBase
{
    const int Rules = 8;

    public PassRuleWindow() : base("PassRuleTitle") =>
        Fill(Scroll([.. Enumerable.Range(1, Rules).Select(static number => Paragraph($"PassRuleText_{number}"))]));
}
