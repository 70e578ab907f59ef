using Cubegrove.Game.Player;
namespace Cubegrove.Game.Events;

/// <summary>Asks whether the dive shall end here, and shows what that brings.</summary>
public sealed class DeepSeaGetPrizeWindow : WindowBase
{
    const int InLine = 4;

    readonly Flow mElementList = Column();
    readonly TextButton mButtonClaim = Button(Green, "Claim", size: Large);

    /// <summary>Runs once.</summary>
    public Action? OnClaim { private get; set; }

    public DeepSeaGetPrizeWindow() : base("DeepSeaTreasure") => Fill(Paragraph("DeepSeaTreasureClaimText", Large), Well(mElementList), Buttons(mButtonClaim));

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
        foreach (var line in sea.GetAccumulatedPrize(sea.Progress).ToPrizes().Chunk(InLine)) mElementList.Add(Row(Items(line, Large)).Gap(Large));
    }

    protected override void OnHidden() => OnClaim = null;
}
