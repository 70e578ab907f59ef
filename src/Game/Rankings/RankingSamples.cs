namespace Cubegrove.Game.Rankings;

sealed class RankingSamples : Samples
{
    public RankingSamples()
    {
        Window<RankingWindow>(window => window.Show(Players(), own: 347));
    }

    static Ranked[] Players()
    {
        string[] names = ["Mia", "Leonardo", "Софья", "ゆうき", "Anna-Lena", "Maximilian of the Old Windmill", "김민준", "Chloé", "Max", "Olga"];
        return [.. Enumerable.Range(0, 1000).Select(i => new Ranked(i + 1, i == 347 ? "Anna" : names[i * 7 % 10], 98500 - i * 97, i == 347 ? 0 : i * 5 % 9))];
    }
}
