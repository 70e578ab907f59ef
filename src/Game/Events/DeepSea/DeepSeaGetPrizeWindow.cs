using Cubegrove.Game.Player;
namespace Cubegrove.Game.Events;

/// <summary>Asks whether the player wants to end the dive, and shows the prizes that he gets for it.</summary>
public sealed class DeepSeaGetPrizeWindow : WindowBase
{
    const int ItemsPerLine = 4;

    readonly Flow mElementList = Column();
    readonly TextButton mButtonClaim = Button(Green, "Claim", size: Large);

    /// <summary>Called when the player confirms. Must be set each time the window is opened.</summary>
    public Action? OnClaim { private get; set; }

    public DeepSeaGetPrizeWindow() : base("DeepSeaTreasure") => Fill(
        Paragraph("DeepSeaTreasureClaimText", Large),
        Well(mElementList),
        Buttons(mButtonClaim));

    protected override void OnCreated() => mButtonClaim.OnTap(() =>
    {
        var claim = OnClaim;
        Active = false;
        claim?.Invoke();
    });

    protected override void OnShown()
    {
        var sea = DeepSeaManager.Instance;
        mElementList.Clear();
        foreach (var line in sea.GetAccumulatedPrize(sea.Progress).ToPrizes().Chunk(ItemsPerLine))
            mElementList.Add(Row(Items(line, Large)).Gap(Large));
    }

    protected override void OnHidden() => OnClaim = null;
}
