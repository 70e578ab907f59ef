namespace Cubegrove.Game.App.Look;

/// <summary>Up to eight prizes with plus signs between them, as in the bubble beside a chest.</summary>
public sealed class PrizeDetailLayout : Flow
{
    const int Columns = 4, Most = 8;

    public PrizeDetailLayout(IEnumerable<Prize> prizes) : base(down: true)
    {
        Gap = 14;
        foreach (var line in prizes.Take(Most).Chunk(Columns))
        {
            var row = Row();
            foreach (var prize in line)
            {
                if (row.Children.Length > 0) row.Add(Heading().Show("+"));
                row.Add(CellOf(prize));
            }
            Add(row);
        }
    }

    /// <summary>Picture of a prize with its count. Something that can be used without limit for some time has an infinity sign.</summary>
    public static Item CellOf(Prize prize)
    {
        var cell = Item(prize.Picture, prize.Count.Replace("∞", ""), Large);
        if (prize.Count.Contains('∞')) cell.Add(Picture("ui/infinity", Small).At(TopRight, over: 0));
        return cell;
    }
}
