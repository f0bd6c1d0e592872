namespace Zuvivi.Social;

/// <summary>
/// What this device remembers until a mail's gifts are paid: the mails that the game sent itself, and the claims that were
/// started. The document of mails is written apart from the save, and a crash may fall between the two.
/// </summary>
internal static class PendingMails
{
    private const string OwnMails = LocalRecorder.OwnMails;
    private const string Claims = "mailClaims";

    public static IEnumerable<Mail_Reward> Own =>
        Record.GetDict(OwnMails).Values.Select(static json => Mail_Reward.Read(Json.TextOf(json))).OfType<Mail_Reward>().ToArray();

    private static LocalRecorder Record => LocalRecorder.Instance;

    public static bool IsOwn(string id) => Record.GetDict(OwnMails).ContainsKey(id);

    public static void AddOwn(Mail_Reward mail) => Record.SetData(OwnMails, mail.ID(), Json.Write(mail));

    public static bool IsClaimStarted(Mail_Reward mail) => Record.GetDict(Claims).ContainsKey(mail.ID());

    public static void StartClaim(Mail_Reward mail) => Record.SetData(Claims, mail.ID(), true);

    public static void Forget(Mail_Reward mail)
    {
        if (Record.GetDict(OwnMails).Remove(mail.ID()) | Record.GetDict(Claims).Remove(mail.ID()))
            Record.SaveData();
    }
}
