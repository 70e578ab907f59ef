using Cubegrove.Game.Map;
namespace Cubegrove.Game.Rankings;

sealed class RankingsSamples : Samples
{
    static readonly string[] Names = ["Mia", "Leonardo", "Софья", "ゆうき", "Anna-Lena", "Maximilian of the Old Windmill", "김민준", "Chloé", "Max", "Olga"], Teams = ["Honeybees", "Moonlight", "", "Der Obstgarten", "Звёзды", "さくら", "Les Renards"];

    public RankingsSamples()
    {
        Scene("RankPlayers", static _ => Open(static page => page.Show([.. Enumerable.Range(0, 100).Select(static i => new RankRow(i, Names[i * 7 % 10], Teams[i * 3 % 7], i * 5 % 9, 4120 - i * 17, i % 4 == 1))], own: 47)));
        Scene("RankTeams", static _ => Open(static page => page.ShowTeams([.. Enumerable.Range(0, 50).Select(static i => (Teams[i * 3 % 7] is { Length: > 0 } team ? team : "Owls", i * 23 % 104, 98_500 - i * 431))])));
    }

    static void Open(Action<RankPage> show)
    {
        var (bar, page) = (new TabBar(), new RankPage());
        RunningGame.Current.Screen.Add(new Backdrop("rank/country").In(Top), new Node { Wide = true, Tall = true, Pad = new(14, 10, 14, TabBar.Room) }.With(page), bar.At(Bottom, over: 0));
        RunningGame.Current.Screen.Layout();
        bar.Show(MainTab.ranking);
        bar.ShowTeamBadge(0);
        show(page);
    }
}
