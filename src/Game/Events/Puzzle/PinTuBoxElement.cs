namespace Cubegrove.Game.Events;

/// <summary>Chest with a prize for finding pieces of a puzzle, and a bar with the progress towards it.</summary>
public sealed class PinTuBoxElement : Element
{
    readonly Bar mProgress = Bar();
    readonly Badge mCanGetPrize = Badge(Red);

    public readonly Button Chest;
    public int Prize { get; }
    public event Action<PinTuBoxElement>? Tapped;

    public PinTuBoxElement(int prize, string picture)
    {
        Prize = prize;
        Chest = PictureButton(picture, Large);
        Chest.Clicked += () => Tapped?.Invoke(this);
        mCanGetPrize.Caption.Show("!");
        mCanGetPrize.Attach(new Breathing());
        Fill(Column(Chest.With(mCanGetPrize.At(TopRight, over: 4)), mProgress).Gap(Small).Wide());
    }

    /// <param name="found">Number of pieces found. Null hides the chest, for puzzles without prizes.</param>
    public void Show(int? found)
    {
        var prizes = PuzzleActivityManager.Prizes;
        var before = Prize == 0 ? 0 : prizes[Prize - 1].Pieces;
        Active = found != null && PuzzleActivityManager.Instance.IsPrizeUnclaimed(Prize);
        if (!Active) return;
        var steps = prizes[Prize].Pieces - before;
        mCanGetPrize.Active = PuzzleActivityManager.Instance.CanClaim(Prize);
        mProgress.IsVisible = found >= before;
        mProgress.Show(Math.Min(found!.Value - before, steps), steps);
    }
}
