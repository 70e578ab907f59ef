namespace Cubegrove.Game.Events;

/// <summary>Lists the rules of the season pass.</summary>
public sealed class PassRuleWindow : WindowBase
{
    const int Rules = 8;

    public PassRuleWindow() : base("PassRuleTitle") =>
        Fill(Scroll([.. Enumerable.Range(1, Rules).Select(static number => Paragraph($"PassRuleText_{number}"))]));
}
