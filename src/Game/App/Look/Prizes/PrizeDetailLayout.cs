namespace Cubegrove.Game.App.Look;

/// <summary>Up to eight prizes, joined by plus signs: what stands in a chest's bubble.</summary>
public sealed class PrizeDetailLayout : Flow
{
    const int InLine = 4, Most = 8;

    public PrizeDetailLayout(IEnumerable<Prize> prizes) : base(down: true)
    {
        Gap = 14;
        foreach (var line in prizes.Take(Most).Chunk(InLine))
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

    /// <summary>A prize with its number. What has no end for a while has a sign for that.</summary>
    public static Item CellOf(Prize prize, Size size = Large)
    {
        var cell = Item(prize.Picture, prize.Count.Replace("∞", ""), size);
        if (prize.Count.Contains('∞')) cell.Add(Picture("ui/infinity", Small).At(TopRight, over: 0));
        return cell;
    }
}
