namespace Zuvivi.Social;

/// <summary>The player's mails.</summary>
[Pending]
public static partial class MailUtil
{
    [Pending] public static bool HasUnReadMail() => false;

    public static void SetReceived(Mail_Reward mail)
    {
    }
}
