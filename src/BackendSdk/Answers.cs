namespace Cubegrove.BackendSdk;

/// <summary>
/// Reads the server's answers. A record is sent as a list of its values. The length of such a list is not checked.
/// </summary>
static class Answers
{
    /// <summary>Returns a reader for answers that can contain a value if they have one of the given codes.</summary>
    public static Func<WireReader, Answer<T>> With<T>(int code, Func<WireReader, T> read, int orCode = 0) => from =>
    {
        var received = Code(from);
        return from.TrySkipNull() || received != code && received != orCode ? new(received) : new(received, read(from));
    };

    /// <summary>Reads an answer that consists of its code.</summary>
    public static Answer<Nothing> CodeAlone(WireReader from) => new(Code(from));

    public static int Code(WireReader from)
    {
        from.List();
        return from.Int();
    }

    static string Text(WireReader from) => from.Text() ?? "";

    /// <summary>Reads a list of records.</summary>
    static List<T> Records<T>(WireReader from, Func<T> read) => from.List(() =>
    {
        from.List();
        return read();
    });

    /// <summary>Reads a list of records and skips the empty ones.</summary>
    static List<T> Rows<T>(WireReader from, Func<T> read) where T : class =>
        [.. from.List(() => from.List() == 0 ? null : read()).OfType<T>()];

    // ---- players and mail

    public static ServerUserInfo User(WireReader from)
    {
        from.List();
        return new(Text(from), Text(from));
    }

    /// <summary>Reads a list of mails and skips missing ones.</summary>
    public static List<UserEmail> Mails(WireReader from) => [.. from.List(() =>
    {
        if (from.TrySkipNull()) return null;
        from.List();
        return new UserEmail(Text(from), from.Int(), Text(from), from.Int(), from.Long());
    }).OfType<UserEmail>()];

    // ---- groups and rankings

    public static GroupInfo Group(WireReader from) => new(Text(from), from.Texts(), from.Int());

    public static TopLists Tops(WireReader from) => Lists(from) with { curServerTime = from.Long() };

    static TopLists Lists(WireReader from)
    {
        var refreshSecond = from.Int();
        Dictionary<int, List<TopInfo>> players = [];
        Dictionary<int, List<TeamTopInfo>> teams = [];
        for (var left = from.Map(); left > 0; left--)
        {
            var category = from.Int();
            if (category is 4 or 5)
                teams[category] = Rows(from, () => new TeamTopInfo(Text(from), Text(from), Text(from), from.Int(), from.Int(), from.Int()));
            else players[category] = Rows(from, () => new TopInfo(Text(from), Text(from), Text(from), Text(from)));
        }
        return new(refreshSecond, players, teams, curServerTime: 0);
    }

    public static List<FameInfo> Fame(WireReader from)
    {
        List<FameInfo> all = [];
        for (var left = from.Map(); left > 0; left--) all.Add(new(from.Int(), from.List(() => from.Texts().LastOrDefault())));
        return all;
    }

    // ---- teams

    public static Team OneTeam(WireReader from) => new(
        Text(from), Text(from), Text(from), Text(from), from.Int(), from.Int(), from.Int(), from.Int(),
        Text(from), from.Int(), from.Texts());

    public static List<TeamBaseInfo> Teams(WireReader from) =>
        Records(from, () => new TeamBaseInfo(Text(from), Text(from), Text(from), from.Int(), from.Int()));

    public static TeamBoard Board(WireReader from) => new(from.Long(), Messages(from));

    static List<TeamMsg> Messages(WireReader from) =>
        Records(from, () => new TeamMsg(Text(from), from.Int(), Text(from), Text(from), Text(from), from.Long()));

    public static TeamBattle Battle(WireReader from) =>
        new(Text(from), from.Long(), from.Int(), from.List(() => Text(from)), Members(from));

    public static TeamTreasure Treasure(WireReader from) => new(Members(from), Text(from), from.Long(), from.Int(), from.Int(), from.Int());

    static List<EventMember> Members(WireReader from) => Rows(from, () => new EventMember(Text(from), from.Bool(), Text(from)));

    public static UserTeamData TeamData(WireReader from)
    {
        from.List();
        return new(from.Bool(), from.Bool(), from.Bool(), from.Bool(), from.Bool());
    }

    // ---- answers to requests that the game does not send yet

    public static List<ConfigInfo> Configuration(WireReader from) =>
        Records(from, () => new ConfigInfo(from.Int(), from.Bool(), Text(from), Text(from)));

    static List<UserStrategy> Strategies(WireReader from) =>
        Records(from, () => new UserStrategy(from.Long(), from.Long(), from.List(() => Text(from))));

    public static VersionNotice Notice(WireReader from) => new(from.Bool(), from.Int(), Text(from), Text(from));

    /// <summary>Reads the requested pieces of information, each after its key. Unknown ones are skipped.</summary>
    public static LaunchInfo Launched(WireReader from)
    {
        var all = new LaunchInfo();
        for (var left = from.Map(); left > 0; left--)
            switch ((LaunchKey)from.Int())
            {
                case LaunchKey.ServerTime: all.serverTime = from.Long(); break;
                case LaunchKey.Rankings: all.rankings = Lists(from); break;
                case LaunchKey.Emails: all.userEmailsList = Mails(from); break;
                case LaunchKey.Strategies: all.userStrategyList = Strategies(from); break;
                case LaunchKey.User: all.serverUserInfo = User(from); break;
                case LaunchKey.Team:
                    from.List();
                    all.userTeamId = Text(from);
                    break;
                case LaunchKey.Configuration: all.configInfoList = Configuration(from); break;
                default: from.Any(); break;
            }
        return all;
    }
}
