namespace Zuvivi.Hud;

/// <summary>Passes the support chat's count of unread messages on to its subscribers.</summary>
public sealed partial class QVSupportChatDelegate : SingletonClass<QVSupportChatDelegate>
{
    private Action<int>? onNotificationCountChanged;
}
