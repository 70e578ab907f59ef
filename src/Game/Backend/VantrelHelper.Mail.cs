using Cubegrove.BackendSdk;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.Backend;

/// <summary>What a mail is about. Trash is none: claimed mails wait there for the servers' word.</summary>
public enum EmailType { None, Normal, LevelUp, OrderRecover, FeedbackAward, GameNotify, TeamGiveLife, Trash = 999 }

/// <summary>
/// The player's mailbox. A mail that is claimed leaves its list at once, and pays when the servers have said that it is taken. If that answer is lost,
/// the next look into the box tells: a mail that is gone was taken, and one that is still there is back in its list.
/// </summary>
partial class VantrelHelper
{
    readonly Dictionary<EmailType, Cache<EmailList>> mails = Enum.GetValues<EmailType>()
        .Where(static type => type is not (EmailType.None or EmailType.Trash)).ToDictionary(static type => type, static type => new Cache<EmailList>($"EmailCache_{(int)type}"));
    /// <summary>They lie in the store: a mail leaves it with the same step in which its life comes.</summary>
    readonly Saved<string> claims = new($"Vantrel_EmailCache_{(int)EmailType.Trash}");
    string? claimUnderWay;
    /// <summary>An answer that was on its way for long may still list them.</summary>
    readonly HashSet<string> paid = [];

    /// <summary>Mails have come, or one was claimed.</summary>
    public event Action? MailsChanged;

    public IReadOnlyList<EmailData> GetEmailListByType(EmailType type) => type == EmailType.Trash ? ReadClaims() : mails[type].Value.Emails;

    public int GetEmailCount(EmailType type) => GetEmailListByType(type).Count;

    List<EmailData> ReadClaims() => claims == "" ? [] : JsonUtil.TryDeserialize<EmailList>(claims)?.Emails ?? [];
    void WriteClaims(List<EmailData> waiting) => claims.Value = waiting.Count == 0 ? "" : JsonUtil.Serialize(new EmailList { Emails = waiting });

    public void QueryEmail()
    {
        Log.InEditor("开始查询邮件");
        Ask(servers => servers.EmailQuery(userId), Take);
    }

    void Take(List<UserEmail>? received)
    {
        var waiting = ReadClaims();
        WriteClaims([.. waiting.Where(mail => mail.Id == claimUnderWay)]);
        List<EmailData> all = [.. (received ?? []).Where(mail => mail.id != claimUnderWay && !paid.Contains(mail.id)).Select(Read).OfType<EmailData>()];
        foreach (var (type, list) in mails)
        {
            List<EmailData> now = [.. all.Where(mail => mail.Type == type)];
            if (now.Count + list.Value.Emails.Count > 0) list.Value = new() { Emails = now };
        }
        foreach (var taken in waiting.Where(mail => mail.Id != claimUnderWay && !all.Exists(listed => listed.Id == mail.Id))) Pay(taken);
        MailsChanged?.Invoke();
    }

    static EmailData? Read(UserEmail mail)
    {
        if (!Enum.IsDefined((EmailType)mail.category) || mail.category == 0)
        {
            Log.Info($"非法的邮件类型:{mail.category}");
            return null;
        }
        var type = (EmailType)mail.category;
        return new() { Id = mail.id, Type = type, TeamGiveLifeData = type == EmailType.TeamGiveLife ? JsonUtil.TryDeserialize<EmailTeamGiveLifeData>(mail.content) ?? new() : new() };
    }

    /// <summary>Claims a mail. One at a time: a second tap waits for the next one.</summary>
    /// <param name="answer">Whether it has paid.</param>
    public void CompleteEmail(string emailId, Action<bool>? answer = null)
    {
        if (claimUnderWay != null || servers == null || Find(emailId) is not { } mail)
        {
            answer?.Invoke(false);
            return;
        }
        claimUnderWay = emailId;
        var list = mails[mail.Type];
        list.Value.Emails.Remove(mail);
        list.Save();
        WriteClaims([.. ReadClaims(), mail]);
        MailsChanged?.Invoke();

        var isRefused = false;
        Ask(servers => servers.EmailComplete(userId, emailId), otherwise: (code, _) =>
        {
            isRefused = code != Codes.UnknownPlayer;
            return isRefused ? false : null;
        }, over: isTaken =>
        {
            claimUnderWay = null;
            if (isTaken || isRefused) WriteClaims([.. ReadClaims().Where(waiting => waiting.Id != emailId)]);
            if (isTaken) Pay(mail);
            if (isRefused)
            {
                list.Value.Emails.Insert(0, mail);
                list.Save();
            }
            MailsChanged?.Invoke();
            answer?.Invoke(isTaken);
        });
    }

    EmailData? Find(string id) => mails.Values.SelectMany(static list => list.Value.Emails).FirstOrDefault(mail => mail.Id == id);

    /// <summary>Gives what a message brings, once. Only lives of team mates are worth something.</summary>
    void Pay(EmailData mail)
    {
        if (paid.Add(mail.Id) && mail.Type == EmailType.TeamGiveLife) PlayerDataManager.Instance.BuyLivesWithGold(price: 0, count: 1);
    }

    void ForgetMails()
    {
        foreach (var list in mails.Values)
            if (list.Value.Emails.Count > 0) list.Value = new();
        claims.Value = "";
    }
}

public sealed class EmailList
{
    public List<EmailData> Emails = [];
}

public sealed class EmailData
{
    public string Id = "";
    public EmailType Type;
    public EmailTeamGiveLifeData TeamGiveLifeData = new();
}

public sealed class EmailTeamGiveLifeData
{
    /// <summary>The team mate who gave the life.</summary>
    public string nickname = "";
}
