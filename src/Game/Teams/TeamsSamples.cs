using Cubegrove.BackendSdk;
using Cubegrove.Game.Backend;
using Cubegrove.Game.Map;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.Teams;

/// <summary>Samples of the team page in all its states, and of the windows that it opens. No server is needed.</summary>
sealed class TeamsSamples : Samples
{
    static readonly TeamBaseInfo[] Teams =
    [
        Team("Honeybees", 21, 38), Team("Moonlight", 7, 50), Team("Der Obstgarten", 46, 12), Team("Звёзды", 80, 27), Team("Cubs", 13, 44),
        Team("さくら", 92, 31), Team("Les Renards", 66, 9), Team("Windmill", 3, 25), Team("Team Max", 58, 49),
    ];

    static readonly string[] People = ["Mia", "Leonardo", "Софья", "ゆうき", "Anna-Lena", "Max", "김민준", "Chloé", "Olga"];

    public TeamsSamples()
    {
        Scene("TeamChat", static _ => OpenChat());
        Scene("TeamChatLine", static _ =>
        {
            OpenChat();
            const string text = "Who is in for a very, very looooooooooooooooooooooooooooooooooooooooooooooooooooong level?";
            MainGroupWindow.Instance!.After(1.5f, static () => VantrelHelper.Instance.TeamChat(text));
        });
        Scene("TeamJoin", static _ =>
        {
            OpenPage();
            MainGroupWindow.Instance!.After(.5f, static () =>
                RunningGame.Current.Screen.All<TeamOffers>().First(static offers => offers.Shown).Take(Teams));
        });
        Scene("TeamSearch", static _ => OpenPage(type: 1));
        Scene("TeamCreate", static _ => OpenPage(type: 2));
        Scene("TeamLocked", static _ => OpenPage(level: 12));
        Scene("TeamNoNet", static _ => RunningGame.Current.Screen.Add(new Backdrop("team/landscape").In(Top), new Team_NoNet()));
        Window<TeamLivesWindow>(before: static () =>
        {
            Join();
            var lives = People.Take(4).Select(static name => new EmailData { TeamGiveLifeData = new() { nickname = name } });
            new Cache<EmailList>($"EmailCache_{(int)EmailType.TeamGiveLife}").Value = new() { Emails = [.. lives] };
        });
        Window<TeamLivesWindow>(variant: "None", before: Join);
        Window<TeamLivesWindow>(variant: "NoTeam");
        Window<TeamLivesJoinWindow>();
        Window<TeamJoinTipWindow>();
        Window<ChangeTeamWindow>(static window => window.Setup(Describe("Les Renards", 66), static () => { }), before: Join);
        Window<LeaveTeamWindow>();
        Window<TeamIconSelectWindow>();
        Window<TeamEditWindow>(static window => window.Setup(Describe("Honeybees", 21)));
        Window<TeamInfoWindow>(static window => window.Show(new(Describe("Honeybees", 21))));
        Window<TeamInfoWindow>(
            static window => window.Show(new(Describe("Honeybees", 21, leader: VantrelHelper.Instance.UserIdMD5))),
            "Mine",
            before: Join);
    }

    static TeamBaseInfo Team(string name, int icon, int members) => new($"{icon}", $"{icon}", name, 50, members);

    static void Join() => VantrelHelper.Instance.SetTeam("21", "21", "Honeybees");

    /// <param name="leader">Id of the leader. Pass the player's id to make the player the leader.</param>
    static Team Describe(string name, int icon, string leader = "3")
    {
        const string description = "We help each other, day and night!";
        var members = Enumerable.Range(0, 18).Select(i =>
            KeyValuePair.Create(i == 2 && leader != "3" ? leader : $"{i}", JsonUtil.Serialize(Member(i))));
        return new($"{icon}", $"{icon}", name, description, 50, 50, 18_420, 126, leader, TeamTerms.Open, new(members));
    }

    static VantrelData Member(int i) => new()
    {
        Name = People[i * 4 % 9],
        PortraitId = i * 5 % 9,
        CurLevel = 960 - i * 47,
        weeklyHelps = 31 - i,
        GoldPortrait = i % 4 == 1 ? VantrelData.Dt2Str(Clock.UtcNow.AddDays(1)) : "",
    };

    /// <summary>Opens the home screen with the team page.</summary>
    static void OpenPage(int type = 0, int level = 60)
    {
        GameStart.SetUpPlayer(level);
        UserNameManager.Instance.SetHasInputName(true);
        TeamDataManager.Instance.UIType = type;
        RunningGame.Current.Screen.Add(new LevelMap(), new PanelHelper());
        PanelHelper.ShowPanel<MainGroupWindow>(static window => window.ShowTeamTab());
    }

    static void OpenChat()
    {
        Join();
        new Cache<List<TeamMessageData>>("TeamMsgCache").Value = [.. Messages().Reverse()];
        OpenPage();
    }

    static IEnumerable<TeamMessageData> Messages()
    {
        var (number, own) = (0, VantrelHelper.Instance.UserIdMD5);
        yield return Message("Софья", 125, "All day on level 212…");
        yield return Message("Leonardo", 49, kind: TeamMsgType.Join);
        yield return Message("Leonardo", 48, "Hello everybody! Glad to be here.");
        yield return Message("Anna", 45, "Welcome!", own);
        yield return Message("Mia", 32, kind: TeamMsgType.Help, given: 2);
        yield return Message("Max", 20, kind: TeamMsgType.Help, given: 4, by: own);
        yield return Message("Mia", 3, "Thank you, that was quick! Who is in for the team battle on Friday?");
        yield return Message("Anna", 0, "Me! Let's win that chest.", own);

        TeamMessageData Message(
            string name, int minutes, string text = "", string sender = "",
            TeamMsgType kind = TeamMsgType.Chat, int given = 0, string by = "")
        {
            return new()
            {
                Id = $"{++number}",
                MsgType = kind,
                SenderNickName = name,
                SenderIdMd5 = sender,
                Content = text,
                HelpMax = VantrelHelper.HelpMax,
                HelpCur = given == 0 ? [] : [by, .. Enumerable.Repeat("", given - 1)],
                SendTimeUnix = (long)(Clock.UtcNow - DateTime.UnixEpoch).TotalMilliseconds - minutes * 60_000L,
            };
        }
    }
}
