namespace Zuvivi.Social;

/// <summary>The player's mail, as the cloud keeps it.</summary>
public sealed partial class Mail_User : SingletonClass<Mail_User>
{
    [Pending] public void Request() { }
}
