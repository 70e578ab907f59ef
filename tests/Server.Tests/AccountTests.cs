using Cubegrove.Game.App;
using Cubegrove.Game.Backend;
using Cubegrove.Game.Map;
using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
namespace Cubegrove.Server.Tests;

public sealed class AccountTests : ServerTestBase
{
    /// <summary>Lets the device report that the player has this social account.</summary>
    static void SetAccount(Client client, string account) =>
        (client.Game.Device.Answers["HasLoginFacebook"], client.Game.Device.Answers["GetSelfFacebookInfo"]) = (1, account);

    [Fact]
    public void Simultaneous_log_ins_run_one_after_another_and_lead_to_one_account()
    {
        var client = host.AddClient();
        SetAccount(client, "fb-1|Anna");
        using var entry = client.Game.Running.Enter();
        var (servers, outcomes) = (VantrelHelper.Instance, new List<bool>());
        servers.LoggedIn += outcomes.Add;
        client.HoldsAnswers = true;

        servers.Login();
        servers.Login(LoginType.Facebook);
        client.Game.Step(120);
        Assert.Equal((0, false), (outcomes.Count, servers.HasLogin));
        client.HoldsAnswers = false;
        client.RunUntil(() => outcomes.Count == 2);

        Assert.Equal([true, true], outcomes);
        Assert.Equal(["v1/userUidLogin", "v1/userBind"], client.RequestPaths.Where(static path => path.StartsWith("v1")));
        Assert.Equal(servers.UserIdMD5, LogInElsewhere("fb-1|Anna"));

        // logs in with this account on another device, and returns the MD5 of the player's id
        string LogInElsewhere(string account)
        {
            var other = host.AddClient();
            SetAccount(other, account);
            using var entry = other.Game.Running.Enter();
            VantrelHelper.Instance.Login(LoginType.Facebook);
            other.RunUntil(() => VantrelHelper.Instance.HasLogin);
            return VantrelHelper.Instance.UserIdMD5;
        }
    }

    /// <summary>The game was already played on both devices, so the server knows two players.</summary>
    [Fact]
    public void Logging_in_on_another_device_restores_the_progress()
    {
        var (first, second) = (host.AddClient(), host.AddClient());
        string code;
        using (first.Game.Running.Enter())
        {
            first.VisitMap(() => VantrelHelper.Instance.HasLogin);
            PlayerDataManager.Instance.inventory.gold.Value = 777;
            UserNameManager.Instance.SetUserName("Anna");
            code = LogIn(first, "");
            first.VisitMap(() => first.Ask(sdk => sdk.UserUidLogin(code, "facebook"))!.Value!.data.Contains("\"Coin\":777"));
        }

        using var entry = second.Game.Running.Enter();
        second.VisitMap(() => VantrelHelper.Instance.HasLogin);
        ProgressManager.Instance.UpdateLevelStars(69, 1);
        second.Game.Running.Store.Set("Vantrel_GroupId_0", "a race of the old account");
        LogIn(second, code.ToLowerInvariant());
        Assert.Equal(
            (777, "Anna", ""),
            (PlayerDataManager.Instance.inventory.gold, UserNameManager.Instance.UserName, VantrelHelper.Instance.GetGroupId(0)));
        // other devices can continue with what was won on this one
        second.RunUntil(() => second.Ask(sdk => sdk.UserUidLogin(code, "facebook"))!.Value!.data.Contains("\"CurLevel\":70,"));
    }

    /// <summary>Enters a code in the log-in dialogue of the device; an empty one creates a new account. Returns the code.</summary>
    static string LogIn(Client client, string code, bool isAnswered = true)
    {
        bool? outcome = null;
        VantrelHelper.Instance.LoggedIn += isKnown => outcome = isKnown;
        NativeSdkBridge.FacebookLogin();
        var sheet = client.Game.Device.Accounts.Sheet;
        Assert.True(sheet.Confirm(code));
        client.RunUntil(() => outcome != null);
        Assert.Equal(isAnswered, outcome);
        return code == "" ? sheet.Code : code;
    }

    [Fact]
    public void A_log_in_that_no_server_has_answered_is_repeated_at_the_next_visit_to_the_map()
    {
        var (first, second) = (host.AddClient(), host.AddClient());
        var code = WinLevels(first, count: 60, code: "");
        using var entry = second.Game.Running.Enter();
        second.VisitMap(() => VantrelHelper.Instance.HasLogin);

        second.IsOffline = true;
        LogIn(second, code, isAnswered: false);
        Assert.True(PanelHelper.GetPanel<SimpleInfoTipWindow>() is { Shown: true });
        second.IsOffline = false;

        second.VisitMap(() => ProgressManager.Instance.currentLevelIndex == 60);
    }

    [Fact]
    public void Each_device_of_a_player_has_the_levels_and_the_team_of_the_other()
    {
        var (store, files) = (new Store(), host.NewFolder());
        var (first, second) = (host.AddClient(store, files), host.AddClient());
        var code = WinLevels(first, count: 10, code: "");
        WinLevels(second, count: 60, code);
        Assert.True(second.SendRequest(static (servers, answer) => servers.CreateTeam("3", "Two", "", status: 1, minLevel: 0, answer)));

        var restarted = host.AddClient(store, files);
        using var entry = restarted.Game.Running.Enter();
        Assert.Equal(10, ProgressManager.Instance.currentLevelIndex);
        restarted.HoldsAnswers = true;
        restarted.VisitMap(() => restarted.RequestPaths.Contains("v1/userBind"));
        PlayerDataManager.Instance.inventory.gold.Value = 5;                 // the server knows more coins
        restarted.HoldsAnswers = false;
        restarted.RunUntil(() => ProgressManager.Instance.currentLevelIndex == 60 && VantrelHelper.Instance.TeamName == "Two");
        Assert.Equal((5, "3"), (PlayerDataManager.Instance.inventory.gold, VantrelHelper.Instance.TeamLogo));
    }

    /// <summary>With any other code, earlier versions of the game take over all data, even coins that were spent since it was sent.</summary>
    [Fact]
    public void A_repeated_log_in_to_the_same_account_is_answered_like_the_first()
    {
        var anna = host.AddClient().LogIn("Anna");
        for (var times = 1; times <= 2; times++) Assert.Equal(Codes.Done, anna.Ask(sdk => sdk.UserUidBind(anna.Id, "facebook", "a code"))!.Code);
    }

    /// <summary>Otherwise the level would no longer be the player's current one, and winning it would bring nothing.</summary>
    [Fact]
    public void Levels_won_on_another_device_are_not_taken_over_during_a_level()
    {
        var (store, files) = (new Store(), host.NewFolder());
        var code = WinLevels(host.AddClient(store, files), count: 10, code: "");
        WinLevels(host.AddClient(), count: 20, code);
        var restarted = host.AddClient(store, files);
        using var entry = restarted.Game.Running.Enter();
        var isAnswered = false;

        restarted.HoldsAnswers = true;
        restarted.VisitMap(() => restarted.RequestPaths.Contains("v1/userBind"));
        VantrelHelper.Instance.LoggedIn += _ => isAnswered = true;
        restarted.Game.Screen.Clear();
        Gallery.Scenes["Board"](1);
        restarted.HoldsAnswers = false;
        restarted.RunUntil(() => isAnswered);

        Assert.Equal(10, ProgressManager.Instance.currentLevelIndex);
        restarted.VisitMap(static () => ProgressManager.Instance.currentLevelIndex == 20);
    }

    [Fact]
    public void A_name_and_portrait_changed_on_one_device_of_a_player_replace_those_on_the_other()
    {
        var (store, files) = (new Store(), host.NewFolder());
        var (first, second) = (host.AddClient(store, files), host.AddClient());
        string code;
        using (first.Game.Running.Enter())
        {
            UserNameManager.Instance.SetUserName("Anna");
            UserPortraitManager.Instance.SetPortraitId(0);
            code = WinLevels(first, count: 10, code: "");
        }
        using (second.Game.Running.Enter())
        {
            WinLevels(second, count: 20, code);
            Assert.Equal(("Anna", 0), (UserNameManager.Instance.UserName, UserPortraitManager.Instance.PortraitId));
            UserNameManager.Instance.SetUserName("Bella");
            UserPortraitManager.Instance.SetPortraitId(4);
            second.VisitMap(() => SavedData(second, code) is var data && data.Contains("\"Bella\"") && data.Contains("\"PortraitId\":4,"));
        }

        // the first device doesn't know them yet when it sends its other data
        using (first.Game.Running.Enter())
        {
            PlayerDataManager.Instance.inventory.gold.Value = 4321;
            first.VisitMap(() => SavedData(first, code).Contains("\"Coin\":4321"));
            Assert.Contains("\"Bella\"", SavedData(first, code));
            Assert.Contains("\"PortraitId\":4,", SavedData(first, code));
        }
        first.Game.Step();

        var restarted = host.AddClient(store, files);
        using (restarted.Game.Running.Enter())
        {
            Assert.Equal("Anna", UserNameManager.Instance.UserName);
            restarted.VisitMap(() => UserNameManager.Instance.UserName == "Bella" && UserPortraitManager.Instance.PortraitId == 4);
            // a name that no server has got yet is newer than the saved one
            restarted.IsOffline = true;
            UserNameManager.Instance.SetUserName("Cora");
            restarted.Game.Step();
        }
        var online = host.AddClient(store, files);
        using var entry = online.Game.Running.Enter();
        online.VisitMap(() => SavedData(online, code).Contains("\"Cora\""));
        Assert.Equal("Cora", UserNameManager.Instance.UserName);
    }

    static string SavedData(Client client, string code) => client.Ask(sdk => sdk.UserUidLogin(code, "facebook"))!.Value!.data;

    /// <summary>Logs in with a code, wins levels, and waits until the server knows it. Returns the code.</summary>
    static string WinLevels(Client client, int count, string code)
    {
        using var entry = client.Game.Running.Enter();
        client.VisitMap(() => VantrelHelper.Instance.HasLogin);
        code = LogIn(client, code);
        ProgressManager.Instance.UpdateLevelStars(count - 1, 1);
        client.VisitMap(() => SavedData(client, code).Contains($"\"CurLevel\":{count},"));
        return code;
    }

    [Theory]
    [InlineData(-300, true)]
    [InlineData(299.999, true)]
    [InlineData(300, false)]
    public void The_clock_of_the_device_may_differ_by_up_to_five_minutes(double secondsAhead, bool isRight) =>
        Assert.Equal(isRight, VantrelHelper.IsClockCorrect(new DateTime(2023, 9, 10).AddSeconds(secondsAhead), new(2023, 9, 10)));

    [Fact]
    public void Without_a_server_the_time_is_not_valid_and_requests_fail()
    {
        using var client = new Client(new("http://127.0.0.1:1"));
        using var entry = client.Game.Running.Enter();
        client.Game.Running.IsInsideEditor = true;

        client.VisitMap(() => client.Game.Lines.Contains("时间验证回调：False"));        // log line of the failed time check

        Assert.False(VantrelHelper.Instance.IsTimeValid);
        Assert.False(client.SendRequest((servers, answer) => servers.ValidateTime(answer)));
        Action<VantrelHelper, Action<bool>>[] requests =
        [
            static (servers, answer) => servers.QueryTeam(answer),
            static (servers, answer) => servers.QueryGroupMember(0, answer),
            static (servers, answer) => servers.QueryTeamMsg(answer),
        ];
        foreach (var request in requests)
            Assert.False(client.SendRequest(request));
    }
}
