namespace Cubegrove.Game.Rewards;

/// <summary>The rules of the wheel with the jackpot.</summary>
public sealed class LuckDrawDetailWindow : WindowBase
{
    readonly Button mButtonOK = Button(Green, "OK", size: Large);

    public LuckDrawDetailWindow() : base("LuckDrawDetailTitle")
    {
        Fill(Rule("ui/ticket", "LuckDrawDetail_4"), Rule("ui/coins-3", "LuckDrawDetail_2"), Rule("ui/clock", "LuckDrawDetail_5"), Buttons(mButtonOK));
        mButtonOK.Clicked += OnClose;
    }
}
