using Cubegrove.Game.Backend;
using Cubegrove.Game.Events;
using Cubegrove.Game.Map;
namespace Cubegrove.Game.Teams;

sealed class TeamsSamples : Samples
{
    public TeamsSamples()
    {
        Scene("TeamChat", static _ => Open(new TeamMessage("Honeybees", 21,
            new TeamMessage_Chat("Софья", "Level 212 took me all day…", "2h 5m", isOwn: false),
            new TeamMessage_JoinLeave("Leonardo", "UserJoinText"),
            new TeamMessage_Chat("Leonardo", "Hello everybody! Glad to be here.", "48m", isOwn: false),
            new TeamMessage_Chat("Anna", "Welcome!", "45m", isOwn: true),
            new TeamMessage_Help("Mia", given: 2, hasHelped: false, isOwn: false),
            new TeamMessage_Help("Max", given: 4, hasHelped: true, isOwn: false),
            new TeamMessage_Chat("Mia", "Thank you, that was quick! Who is in for the team battle on Friday?", "3m", isOwn: false),
            new TeamMessage_Chat("Anna", "Me! Let's win that chest.", "12s", isOwn: true))));
        Scene("TeamJoin", static _ => Open(new TeamJoin([("Honeybees", 21, 38), ("Moonlight", 7, 50), ("Der Obstgarten", 46, 12), ("Звёзды", 80, 27), ("Cubs", 13, 44), ("さくら", 92, 31), ("Les Renards", 66, 9), ("Windmill", 3, 25), ("Team Max", 58, 49)])));
        Scene("TeamSearch", static _ => Open(new TeamSearch([("Cubs", 13, 44), ("Cubby House", 29, 8), ("Cubixx", 75, 50)])));
        Scene("TeamLocked", static _ => Open(new Team_Locking()));
        Scene("TeamNoNet", static _ => Open(new Team_NoNet()));
        Scene("TeamCreate", static _ => Open(new TeamCreate()));
        Window<TeamLivesWindow>(static window => window.Show(["Mia", "Leonardo", "Софья", "ゆうき"]));
        Window<TeamLivesWindow>(static window => window.Show([]), "None");
        Window<TeamJoinTipWindow>();
        Window<TeamIconSelectWindow>(static window => window.Show(selected: 5));
        Window<TeamInfoWindow>(static window => window.Show("Honeybees", "We help each other, day and night!", 21, isMine: false, Members(18)));
        Window<TeamInfoWindow>(static window => window.Show("Honeybees", "We help each other, day and night!", 21, isMine: true, Members(18)), "Mine");
    }

    static readonly string[] People = ["Mia", "Leonardo", "Софья", "ゆうき", "Anna-Lena", "Max", "김민준", "Chloé", "Olga"];

    static Ranked[] Members(int count) => [.. Enumerable.Range(0, count).Select(i =>
        new Ranked(i, new("", new VantrelData { Name = People[i * 4 % 9], PortraitId = i * 5 % 9, GoldPortrait = i % 4 == 1 ? VantrelData.Dt2Str(Clock.UtcNow.AddDays(1)) : "" }, IsMe: i == 2), 96 - i * 5))];

    static void Open(Node page)
    {
        var bar = new TabBar();
        RunningGame.Current.Screen.Add(new Backdrop("team/country").In(Top), new Node { Wide = true, Tall = true, Pad = new(14, 14, 14, TabBar.Room) }.With(page), bar.At(Bottom, over: 0));
        RunningGame.Current.Screen.Layout();
        bar.Show(MainTab.team);
        bar.ShowTeamBadge(0);
    }
}
