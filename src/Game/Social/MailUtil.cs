namespace Zuvivi.Social;

/// <summary>The player's mails.</summary>
[Pending]
public static partial class MailUtil
{
    public static void SetReceived(Mail_Reward mail)
    {
    }
}
