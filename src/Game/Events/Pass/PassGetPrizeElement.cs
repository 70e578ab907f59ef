using System.Numerics;
namespace Cubegrove.Game.Events;

/// <summary>Something that was just taken: it pops up where it lay, rises and is gone.</summary>
public sealed class PassGetPrizeElement : Sheet
{
    const float Between = .1f, Apart = 112, High = 100;
    const int InLine = 3;

    PassGetPrizeElement(Prize prize) => this.With(Column(Picture(prize.Picture, Huge), Label(Violet, size: Huge).Show(prize.Count)).Joined());

    /// <summary>One after the other, three in a line.</summary>
    public static IEnumerator<Wait> ShowAll(IReadOnlyList<Prize> prizes, Space sky, Node from)
    {
        foreach (var (line, things) in prizes.Chunk(InLine).Index())
            foreach (var (place, prize) in things.Index())
            {
                var element = new PassGetPrizeElement(prize);
                sky.Add(element);
                element.Position = element.PositionOn(from) + new Vector2((place - (things.Length - 1) / 2f) * Apart, -line * 1.3f * Apart);
                element.Pop();
                yield return Wait.Seconds(Between);
            }
    }

    void Pop()
    {
        Scale = default;
        var pop = new Sequence(this);
        foreach (var size in (float[])[1.05f, .9f, 1.05f, 1]) pop.Append(ScaleTo(size, .1f));
        pop.Append(MoveYTo(Position.Y + High, .5f).Ease(Ease.OutSine)).Join(FadeTo(0, .5f).Ease(Ease.InExpo)).Then(() => Destroy());
    }
}

/// <summary>A box that cannot keep its prizes any longer.</summary>
sealed class PassGift : Sheet
{
    public const float UntilOpen = .4f;

    readonly Actor gift = new("gift-1");

    /// <param name="look">1 to 7.</param>
    public PassGift(int look)
    {
        gift.Figure.Skin = $"gift-{look}";
        this.With(gift);
    }

    public void Open()
    {
        const float usual = .66f;                            // as large as it stood on its card
        Scale = new(usual);
        gift.Figure.Play("open");
        new Sequence(this).Append(ScaleTo(1, UntilOpen).Ease(Ease.OutBack)).Pause(.15f).Append(FadeTo(0, .3f)).Then(() => Destroy());
    }
}
