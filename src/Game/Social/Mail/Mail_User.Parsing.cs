using System.Text.Json;

namespace Zuvivi.Social;

// Reading the document, which is cleaned and written back each time.
public sealed partial class Mail_User
{
    // Entries that can't be read may hold gifts: they are written back as they came.
    private readonly Dictionary<string, object?> unreadable = [];
    private readonly List<object?> unreadableOld = [];
    private readonly HashSet<string> reported = [];

    public override void Parse(string jsonStr)
    {
        Dictionary<string, object?> document;
        try
        {
            document = ReadMap(jsonStr);
        }
        catch (JsonException)
        {
            // A document that couldn't be parsed must not be overwritten.
            is_SyncData = false;
            ReportOnce("The mailbox", jsonStr);
            EmailSystem.FinishLoadingEmailCB();
            return;
        }
        is_SyncData = true;
        allUserEmails.Clear();
        parsedMailIDs.Clear();
        unreadable.Clear();
        unreadableOld.Clear();
        foreach (var (key, value) in document)
        {
            if (key == OldMails)
                TakeOldMails(value);
            else
                TakeMail(key, value);
        }
        AddOwnMails();
        foreach (var mail in allUserEmails.Values)
            MailUtil.RecordArrival(mail);
        if (document.Count > 0 || allUserEmails.Count > 0)
            SendData();
        MailUtil.OnUserMailsParseSuccess();
        EmailSystem.FinishLoadingEmailCB();
    }

    /// <summary>Logs the length alone: mails are private.</summary>
    internal void ReportOnce(string what, string? json)
    {
        string message = $"{what} can't be read and is left as it is ({json?.Length ?? 0} characters).";
        if (reported.Add(message))
            MyDebug.LogErrorSp(message);
    }

    // The save decides whether gifts were paid. The document may be a step ahead of it or behind, also after a restore: a claim
    // is written to the cloud at once, the camp only every few minutes.
    private static void SettleClaim(Mail_Reward mail)
    {
        mail.received = MailRecorder.Instance.IsClaimed(mail.ID());
        mail.is_read |= mail.received;
    }

    private static void FillIn(Mail_Reward mail)
    {
        if (mail.title is "battlepass" or "premiumland")
        {
            mail.content = LocalizedText.Get(
                mail.title == "battlepass" ? "Script/Email_BattlePass_Message" : "Script/Email_PremiumLand_Message"
            );
            mail.title = LocalizedText.Get(MailUtil.SystemTitle);
        }
        if (!mail.IsEventMail())
            return;
        if (mail.gift.Count == 0)
            mail.gift.Add(new GiftItem(GiftItem.DefaultGift, 1));
        if (!mail.content.Contains('[', StringComparison.Ordinal))
            mail.content = $"{Mail_Reward.Translate(mail.content)}\n[{LocalizedText.Get("Script/MailTips")}]";
    }

    private void TakeMail(string key, object? value)
    {
        if (Json.TextOf(value) is not { Length: > 0 } json)
            return;
        var mail = Mail_Reward.Read(json);
        bool isWhole = mail is { id: > 0, record_time.Length: > 0 };
        if (mail is null || (!isWhole && mail.IsNotReceive()))
        {
            unreadable[key] = value;
            ReportOnce("A mail", json);
        }
        else if (isWhole && Keep(mail))
        {
            FillIn(mail);
            parsedMailIDs.Add(mail.ID());
        }
    }

    // The write-back gives them keys of their own, and the next read lists them.
    private void TakeOldMails(object? value)
    {
        foreach (object? entry in Entries())
        {
            if (Mail_Reward.Read(Json.TextOf(entry)) is not { } mail)
            {
                unreadableOld.Add(entry);
                ReportOnce("A mail", Json.TextOf(entry));
            }
            else if (Keep(mail) && mail.expired_time.IsNullOrEmpty())
            {
                mail.expired_time = Mail.TimeText(mail.ExpiryTime());
            }
        }

        IEnumerable<object?> Entries()
        {
            try
            {
                return Json2List<object?>(Json.TextOf(value) ?? "")?.Where(static entry => entry is not null) ?? [];
            }
            catch (JsonException)
            {
                return [value];
            }
        }
    }

    private bool Keep(Mail_Reward mail)
    {
        SettleClaim(mail);
        if (!mail.IsNotReceive())
            PendingMails.Forget(mail);
        if (mail.IsCanDelete())
            return false;
        allUserEmails[mail.ID()] = mail;
        return true;
    }

    private void AddOwnMails()
    {
        foreach (var mail in PendingMails.Own)
            allUserEmails.TryAdd(mail.ID(), mail);
    }
}
