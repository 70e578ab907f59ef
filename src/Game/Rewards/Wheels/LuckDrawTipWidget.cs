namespace Cubegrove.Game.Rewards;

/// <summary>
/// Shows the winners of the wheel, one line after the other. Hidden while there are no lines; only samples provide some yet.
/// </summary>
public sealed class LuckDrawTipWidget : Element
{
    const float SecondsPerLine = 5, MoveSeconds = 1, FadeSeconds = .4f, Distance = 40;

    readonly Text[] mTexts = [Label(Violet), Label(Violet)];

    public LuckDrawTipWidget()
    {
        Active = false;
        Fill(new Picture("ui/pill") { Width = 520, Height = 52 }.With(mTexts));
    }

    /// <param name="lines">Keys of the texts to show.</param>
    public void Show(params IReadOnlyList<string> lines)
    {
        Active = lines.Count > 0;
        if (Active) Run(ShowInTurn(lines));
    }

    IEnumerator<Wait> ShowInTurn(IReadOnlyList<string> lines)
    {
        var (current, next) = (mTexts[0], mTexts[1]);
        current.Localise(lines[0]);
        next.Alpha = 0;
        for (var line = 1; lines.Count > 1; line = (line + 1) % lines.Count)
        {
            yield return Wait.Seconds(SecondsPerLine);
            next.Localise(lines[line]);
            Move(current, from: 0, to: Distance, alpha: 0);
            Move(next, from: -Distance, to: 0, alpha: 1);
            (current, next) = (next, current);
        }
    }

    static void Move(Text text, float from, float to, float alpha)
    {
        text.Position.Y = from;
        text.MoveYTo(to, MoveSeconds).Ease(Ease.OutSine);
        text.FadeTo(alpha, FadeSeconds);
    }
}
