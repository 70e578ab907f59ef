using Cubegrove.BackendSdk;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.Backend;

/// <summary>Kind of a mail. Trash exists only in the game, for claimed mails that the server has not confirmed yet.</summary>
public enum EmailType { None, Normal, LevelUp, OrderRecover, FeedbackAward, GameNotify, TeamGiveLife, Trash = 999 }

/// <summary>
/// Mailbox of the player, which contains lives from team mates. A claimed mail leaves its list at once, but the player gets its
/// content only when the server has confirmed the claim. If the confirmation is lost, the next list from the server decides. If
/// it doesn't contain the mail, the claim has succeeded. Otherwise the mail can be claimed again.
/// </summary>
partial class VantrelHelper
{
    readonly Dictionary<EmailType, Cache<EmailList>> mails = Enum.GetValues<EmailType>()
        .Where(static type => type is not (EmailType.None or EmailType.Trash))
        .ToDictionary(static type => type, static type => new Cache<EmailList>($"EmailCache_{(int)type}"));
    /// <summary>
    /// Claimed mails that the server has not confirmed yet. Saved together with the player's lives, so that a life can't be lost
    /// or granted twice if the game is closed.
    /// </summary>
    readonly Saved<string> claims = new($"Vantrel_EmailCache_{(int)EmailType.Trash}");
    /// <summary>Id of the mail whose claim is being sent, or null.</summary>
    string? claimBeingSent;
    /// <summary>Ids of mails whose content was granted. Delayed answers may still list them.</summary>
    readonly HashSet<string> granted = [];

    /// <summary>Raised when mails have arrived, or one was claimed.</summary>
    public event Action? MailsChanged;

    public IReadOnlyList<EmailData> GetEmailListByType(EmailType type) => type == EmailType.Trash ? ReadClaims() : mails[type].Value.Emails;

    public int GetEmailCount(EmailType type) => GetEmailListByType(type).Count;

    List<EmailData> ReadClaims() => claims == "" ? [] : JsonUtil.TryDeserialize<EmailList>(claims)?.Emails ?? [];
    void WriteClaims(List<EmailData> waiting) =>
        claims.Value = waiting.Count == 0 ? "" : JsonUtil.Serialize(new EmailList { Emails = waiting });

    public void QueryEmail()
    {
        Log.InEditor("开始查询邮件");
        Ask(servers => servers.EmailQuery(userId), Take);
    }

    void Take(List<UserEmail>? received)
    {
        var waiting = ReadClaims();
        WriteClaims([.. waiting.Where(mail => mail.Id == claimBeingSent)]);
        var open = (received ?? []).Where(mail => mail.id != claimBeingSent && !granted.Contains(mail.id));
        List<EmailData> all = [.. open.Select(Read).OfType<EmailData>()];
        foreach (var (type, list) in mails)
        {
            List<EmailData> now = [.. all.Where(mail => mail.Type == type)];
            if (now.Count + list.Value.Emails.Count > 0) list.Value = new() { Emails = now };
        }
        foreach (var claimed in waiting)
            if (claimed.Id != claimBeingSent && !all.Exists(mail => mail.Id == claimed.Id)) GrantContent(claimed);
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
        var life = type == EmailType.TeamGiveLife ? JsonUtil.TryDeserialize<EmailTeamGiveLifeData>(mail.content) : null;
        return new() { Id = mail.id, Type = type, TeamGiveLifeData = life ?? new() };
    }

    /// <summary>Claims a mail. Fails at once while another claim is being sent.</summary>
    /// <param name="onDone">Called with true if the player has got the content.</param>
    public void CompleteEmail(string emailId, Action<bool>? onDone = null)
    {
        if (claimBeingSent != null || servers == null || Find(emailId) is not { } mail)
        {
            onDone?.Invoke(false);
            return;
        }
        claimBeingSent = emailId;
        var list = mails[mail.Type];
        list.Value.Emails.Remove(mail);
        list.Save();
        WriteClaims([.. ReadClaims(), mail]);
        MailsChanged?.Invoke();

        var isRefused = false;
        Ask(servers => servers.EmailComplete(userId, emailId), onOtherCode: (code, _) =>
        {
            isRefused = code != Codes.UnknownPlayer;
            return isRefused ? false : null;
        }, onDone: isTaken =>
        {
            claimBeingSent = null;
            if (isTaken || isRefused) WriteClaims([.. ReadClaims().Where(waiting => waiting.Id != emailId)]);
            if (isTaken) GrantContent(mail);
            if (isRefused)
            {
                list.Value.Emails.Insert(0, mail);
                list.Save();
            }
            MailsChanged?.Invoke();
            onDone?.Invoke(isTaken);
        });
    }

    EmailData? Find(string id) => mails.Values.SelectMany(static list => list.Value.Emails).FirstOrDefault(mail => mail.Id == id);

    /// <summary>Grants the content of a mail, unless that was done already. Only mails from team mates have content: a life.</summary>
    void GrantContent(EmailData mail)
    {
        if (granted.Add(mail.Id) && mail.Type == EmailType.TeamGiveLife) PlayerDataManager.Instance.BuyLivesWithGold(price: 0, count: 1);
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
    /// <summary>Name of the team mate who gave the life.</summary>
    public string nickname = "";
}
