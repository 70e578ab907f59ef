namespace Cubegrove.Game.Rewards;

sealed class FreeSamples : Samples
{
    public FreeSamples()
    {
        Window<FreeRewardWindow>(before: static () => HadToday(1));
        Window<FreeRewardWindow>(variant: "waits", before: static () => HadToday(2));
        Window<FreeCoinsPointerWindow>();
        Window<GiftBox_Lv_Window>();
        Window<GiftBoxInGameToCoinWindow>();
        Window<FaceBookPrizeWindow>();
    }

    /// <summary>Sets the number of rewards received today. After the second one, the player has to wait.</summary>
    static void HadToday(int count)
    {
        GameStart.SetUpPlayer(20);
        FreeRewardManager.Instance.ResetDaily();
        var store = RunningGame.Current.Store;
        store.Set("zvq_KeyProgress_FreeRewardManager", count);
        store.Set("zvq_KeyLockEndTime_FreeRewardManager", Clock.Now.AddMinutes(count > 1 ? 5 : 0));
    }
}
