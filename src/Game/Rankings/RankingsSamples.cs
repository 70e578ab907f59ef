using Cubegrove.BackendSdk;
using Cubegrove.Game.Backend;
using Cubegrove.Game.Map;
using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
using Cubegrove.Game.Services.Simulated;
namespace Cubegrove.Game.Rankings;

sealed class RankingsSamples : Samples
{
    static readonly string[] Names =
        ["Mia", "Leonardo", "Софья", "ゆうき", "Anna-Lena", "Maximilian of the Old Windmill", "김민준", "Chloé", "Max", "Olga"];
    static readonly string[] Teams = ["Honeybees", "Moonlight", "", "Der Obstgarten", "Звёзды", "さくら", "Les Renards"];

    static SimulatedDevice Device => (SimulatedDevice)RunningGame.Provided<IHostDevice>();

    public RankingsSamples()
    {
        Scene("RankPlayers", static _ => Open(RankType.Global));
        Scene("RankTeams", static _ => Open(RankType.Team));
        Scene("RankNobody", static _ => ShowPage());
        Window<RankingWindow>(before: static () =>
        {
            Device.Answers["HasLoginFacebook"] = 1;
            Answer();
        });
        Window<RankingWindow>(variant: "LoggedOut", before: static () => Device.Answers.Remove("HasLoginFacebook"));
    }

    static void Open(RankType view)
    {
        GameStart.SetUpPlayer(2877);
        Answer();
        RankingDataManager.Instance.View = view;
        ShowPage();
    }

    static void ShowPage()
    {
        UserNameManager.Instance.SetHasInputName(true);
        var (page, bar) = (new MainGroup_Ranking(), new TabBar());
        RunningGame.Current.Screen.Add(page, bar.At(Bottom, over: 0));
        page.Open();
        RunningGame.Current.Screen.Layout();
        bar.Show(MainTab.ranking);
        bar.ShowTeamBadge(0);
    }

    /// <summary>Gives the game an answer of a server with a hundred players and fifty teams. The player is one of them.</summary>
    static void Answer()
    {
        RunningGame.Current.Store.Set("Vantrel_UserId", "player");
        UserPortraitManager.Instance.Load();
        var servers = VantrelHelper.Instance;
        List<TopInfo> players = [.. Enumerable.Range(0, 100).Select(i => PlayerAt(i, id: i == 47 ? servers.UserIdMD5 : $"{i}"))];
        List<TeamTopInfo> teams = [.. Enumerable.Range(0, 50).Select(TeamAt)];
        servers.OnRankAnswered(new(0, new() { [1] = players, [2] = players }, new() { [4] = teams, [5] = teams }, 0));
    }

    static TopInfo PlayerAt(int place, string id)
    {
        var team = Teams[place * 3 % 7];
        return new(id, team, team, JsonUtil.Serialize(new VantrelData
        {
            Name = Names[place * 7 % 10],
            PortraitId = place * 5 % 9,
            CurLevel = ProgressManager.LevelCount - place * 17,
            RoundCompCnt = 3 - place,
            GoldPortrait = place % 4 == 1 ? VantrelData.Dt2Str(Clock.UtcNow.AddDays(1)) : "",
        }));
    }

    static TeamTopInfo TeamAt(int place)
    {
        var name = Teams[place * 3 % 7] is { Length: > 0 } team ? team : "Owls";
        return new($"{place}", name, $"{place * 23 % 104}", 50 - place / 3, 50, 98_500 - place * 431);
    }
}
