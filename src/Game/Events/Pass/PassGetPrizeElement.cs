using System.Numerics;
namespace Cubegrove.Game.Events;

/// <summary>Prize that was just claimed. Pops up over its card, rises and fades out. Other events also use it.</summary>
public sealed class PassGetPrizeElement : Sheet
{
    const float SecondsBetween = .1f, Spacing = 112, Rise = 100;
    const int PerLine = 3;

    PassGetPrizeElement(Prize prize) =>
        this.With(Column(Picture(prize.Picture, Huge), Label(Violet, size: Huge).Show(prize.Count)).Joined());

    /// <summary>Shows prizes one after the other, three in a line.</summary>
    /// <param name="overlay">Layer for the prizes.</param>
    /// <param name="from">Node over which the prizes appear.</param>
    public static IEnumerator<Wait> ShowAll(IReadOnlyList<Prize> prizes, Space overlay, Node from)
    {
        foreach (var (line, prizesInLine) in prizes.Chunk(PerLine).Index())
            foreach (var (i, prize) in prizesInLine.Index())
            {
                var element = new PassGetPrizeElement(prize);
                overlay.Add(element);
                var column = i - (prizesInLine.Length - 1) / 2f;
                element.Position = element.PositionOn(from) + new Vector2(column * Spacing, -line * 1.3f * Spacing);
                element.Pop();
                yield return Wait.Seconds(SecondsBetween);
            }
    }

    void Pop()
    {
        Scale = default;
        var pop = new Sequence(this);
        foreach (var size in (float[])[1.05f, .9f, 1.05f, 1]) pop.Append(ScaleTo(size, .1f));
        pop.Append(MoveYTo(Position.Y + Rise, .5f).Ease(Ease.OutSine)).Join(FadeTo(0, .5f).Ease(Ease.InExpo)).Then(() => Destroy());
    }
}

/// <summary>Gift box that opens and fades out.</summary>
sealed class PassGift : Sheet
{
    public const float OpeningSeconds = .4f;

    readonly Actor gift = new("gift-1");

    /// <param name="look">Number of the box's picture, 1 to 7.</param>
    public PassGift(int look)
    {
        gift.Figure.Skin = $"gift-{look}";
        this.With(gift);
    }

    public void Open()
    {
        const float scaleOnCard = .66f;                      // the same size as the picture that it replaces
        Scale = new(scaleOnCard);
        gift.Figure.Play("open");
        new Sequence(this).Append(ScaleTo(1, OpeningSeconds).Ease(Ease.OutBack)).Pause(.15f).Append(FadeTo(0, .3f)).Then(() => Destroy());
    }
}
