namespace Cubegrove.Game.Events;

/// <summary>Explains the season pass in four pictures.</summary>
public sealed class PassDetailWindow() : RevealWindow(
    "PassTitle",
    Step("ui/pass-ticket", "PassDetail_1"), Step("daily/gift-1", "PassDetail_2"),
    Step("ui/crown-1", "PassDetail_3"), Step("pass/bank", "PassDetail_4"))
{
    static Flow Step(string picture, string textKey)
    {
        var text = Label(Violet, textKey, Large).Left();
        text.Lines = 3;
        var step = Row(new Picture(picture) { Width = 150 }, text).Gap(Large);
        step.Width = 640;
        return step;
    }
}
